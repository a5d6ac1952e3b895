declare module '*.svg' {
  import type { FC } from 'react'
  import type { SvgProps } from 'react-native-svg'

  const Picture: FC<SvgProps>
  export default Picture
}

declare module '*.ttf' {
  /** The bundler's number for the file. */
  const font: number
  export default font
}
