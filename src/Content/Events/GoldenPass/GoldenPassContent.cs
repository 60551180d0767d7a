/*
 * Sets up the Golden Pass for play without a server: its feature flag, icons, inventor model and
 * screens. The start, end and milestone screens are choices that the HUD makes by asking the
 * service, and the start or end of a pass makes it choose again. The main screen and the milestone
 * popup also depend on the pass's view model.
 */
using Pallmere.Design;
using static Pallmere.Game.Events.GoldenPassEventService;

namespace Pallmere.Content.Events;

internal static class GoldenPassContent
{
    private static readonly (Key, string)[] Pictures =
    [
        (NewKeys.GoldenAcorn, "golden-acorn"), (Key.GoldenPassRewardProductionSlot, "production-slot"),
        (Key.EnergyPassRewardsIcon, "energy"),
        (Key.EnergyPassRewardIncreaseStorageCap, "energy-cap"), (Key.EnergyPassRewardReduceRegenTime, "energy-haste"),
    ];

    public static void AddTo(ContentBuilder content)
    {
        var hud = content.Hud;
        var services = content.Services;
        var sounds = content.Sounds.Effects;
        content.OfflineFeatures.Add(GameFeatureFlags.GOLDEN_PASS);
        foreach (var (key, icon) in Pictures)
            content.Assets.Add(AssetCategory.Icon, key, () => Icons.Find(icon)!);
        content.Assets.Add(AssetCategory.Ui3dPrefab, Key.InventorNPC, () => new Template(() => Humans.Person(Travellers.Inventor, sounds)));

        hud.Choice(HudTurn.EventEnd, () => services.GoldenPassEventService.ShouldOpenEndGoldenPassEventPopup(),
            nameof(GoldenPassEventEndScreenView));
        hud.Choice(HudTurn.EventStart, () => services.GoldenPassEventService.ShouldInviteUnasked(), nameof(GoldenPassEventStartScreenView))
            .EndsOn<GoldenPassEventEndedEvent>();
        // Kept in a variable because the loop below gives it the same limits as the main screen.
        var milestone = hud.Choice(
            HudTurn.GoldenPassMilestone, () => services.GoldenPassEventService.ShouldOpenGoldenPassMilestonePopup(),
            nameof(GoldenPassMilestonePopupView));
        hud.ChooseAgainOn<GoldenPassEventStartedEvent>();
        hud.ChooseAgainOn<GoldenPassEventEndedEvent>();
        foreach (var screen in new[] { hud.Screen(nameof(GoldenPassScreenPresenter)), milestone })
        {
            // The property is read anew on each check, so the screens follow the pass that is
            // current then. Both end when the pass ends or is disabled.
            screen.When(() => services.GoldenPassEventService.GoldenPassViewModel != null)
                .EndsOn<GoldenPassEventEndedEvent>().EndsOn<GoldenPassEventDisabledEvent>();
        }
    }
}
