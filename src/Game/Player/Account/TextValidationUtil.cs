using System.Net.Mail;

namespace Pallmere.Game.Player;

/// <summary>Bounds that all password fields share.</summary>
public sealed class PasswordConfig : ConfiguredAsset
{
    public required int MinLength { get; init; }

    public required int MaxLength { get; init; }
}

/// <summary>Checks for <see cref="GenericValidatedTextView"/>: each returns what is wrong, or nothing.</summary>
public static class TextValidationUtil
{
    public static string ValidateEmail(string? mail) =>
        MailAddress.TryCreate(mail, out _) ? "" : Loca.GetText("SocialLogin.ErrorEmailFormat");

    public static string ValidateRepeatPassword(string password, string? password2) =>
        password2 == null || password2 == password ? "" : Loca.GetText("SocialLogin.PasswordsDoNotMatch");
}
