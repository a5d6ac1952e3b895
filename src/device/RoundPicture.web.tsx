import type { RoundPictureProps } from '@/device/RoundPicture'

/** One element: the browser's version of `Image` is made of three and is styled anew for every picture. */
export function RoundPicture({ uri, size, backgroundColor, onError }: RoundPictureProps) {
  return (
    <img
      alt=""
      src={uri}
      draggable={false}
      onError={onError}
      style={{ width: size, height: size, borderRadius: size / 2, objectFit: 'contain', backgroundColor }}
    />
  )
}
