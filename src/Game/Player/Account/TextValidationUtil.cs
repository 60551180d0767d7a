using System.Net.Mail;

namespace Pallmere.Game.Player;

/// <summary>
/// Contains the checks for <see cref="GenericValidatedTextView"/>. Each returns what is wrong with a text, or an empty text.
/// </summary>
public static class TextValidationUtil
{
    public static string ValidateEmail(string? mail) =>
        MailAddress.TryCreate(mail, out _) ? "" : Loca.GetText("SocialLogin.ErrorEmailFormat");

    public static string ValidateRepeatPassword(string password, string? password2) =>
        password2 == null || password2 == password ? "" : Loca.GetText("SocialLogin.PasswordsDoNotMatch");
}
