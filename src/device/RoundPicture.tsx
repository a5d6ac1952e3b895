import { Image } from 'react-native'

export interface RoundPictureProps {
  uri: string
  /** Diameter */
  size: number
  /** Seen where the picture is transparent. */
  backgroundColor: string
  onError: () => void
}

/** A picture from the network in a circle, whole and without being read out. */
export function RoundPicture({ uri, size, backgroundColor, onError }: RoundPictureProps) {
  return (
    <Image
      aria-hidden
      source={{ uri }}
      resizeMode="contain"
      onError={onError}
      style={{ width: size, height: size, borderRadius: size / 2, backgroundColor }}
    />
  )
}
