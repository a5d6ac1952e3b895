export { ProductsScreen as default } from '@/home/explore-products/ProductsScreen'
