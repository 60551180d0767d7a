/*
 * Limits passwords to lengths from 6 to 64 and ties the survey popup to the configured survey
 * address.
 */
namespace Pallmere.Content.Player;

internal static class SettingsContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Services.PasswordConfig = new PasswordConfig { MinLength = 6, MaxLength = 64 };
        content.Hud.Screen(nameof(SurveyPopupView)).When(() => content.Services.UrlConfig.SurveyURL != "");
    }
}
