import { object } from 'yup'

import {
  authenticatorCode,
  email,
  emailCode,
  newPassword,
  password,
  requiredText,
  untrimmedEmailCode,
} from './rules'
import { requiredErrors } from './validation'

// A form starts with its initial errors: it is invalid before its first validation.

export const loginSchema = object({ email, password })
export const loginInitialErrors = requiredErrors('email', 'password')

export const signUpSchema = loginSchema
export const signUpErrors = loginInitialErrors

export const activateAccountSchema = object({ activationCode: untrimmedEmailCode })

export const resetPasswordEmailSchema = object({ email })
export const resetPasswordSchema = object({ password })

export const tfaSchema = object({ token: authenticatorCode })
export const tfaErrors = requiredErrors('token')

/** Whether it is wanted is for the server to say: the authenticator may have been switched off on another device. */
const codeIfWanted = authenticatorCode.notRequired()

export const changeEmailSchema = object({ email })
export const changeEmailInitialErrors = requiredErrors('email')

export const confirmChangeEmailSchema = object({ previous_email_code: emailCode, new_email_code: emailCode })
export const confirmChangeEmailInitialErrors = requiredErrors('previous_email_code', 'new_email_code')

export const confirmChangeEmailTfaSchema = confirmChangeEmailSchema.shape({ token: codeIfWanted })

export const changePasswordSchema = object({ current_password: requiredText, new_password: newPassword })
export const changePasswordInitialErrors = requiredErrors('current_password', 'new_password')

export const changePasswordTfaSchema = changePasswordSchema.shape({ token: codeIfWanted })
