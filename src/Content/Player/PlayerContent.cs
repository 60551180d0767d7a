/*
 * Calls each part of the player's content, and registers the rating screen itself with a condition
 * that is checked when asked.
 */
namespace Pallmere.Content.Player;

internal static class PlayerContent
{
    public static void AddTo(ContentBuilder content)
    {
        CustomizationContent.AddTo(content);
        LevelContent.AddTo(content);
        content.Hud.Choice(HudTurn.Rating, () => content.Services.RatingAppService.ShouldShowAppRating(), "RatingAppStoreScreenView");
        SettingsContent.AddTo(content);
        AnnouncementContent.AddTo(content);
        ShippedSaves.AddTo();
    }
}
