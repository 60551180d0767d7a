/*
 * Registers the quest overview with its details as a sub-screen, and an icon for each listed
 * stage.
 */
using Pallmere.Design;
using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Content.Story;

internal static class QuestContent
{
    /// <summary>The icons of the stages, which are shown above dialogs about them.</summary>
    private static readonly (EntityId Stage, string Icon)[] StageIcons =
    [
        (HomeStage, "home"), (Places.HazelGap, "hazelnut"), (Places.Chalkstep, "chalk"), (Places.ReedlightFen, "reeds"),
        (Places.BellwetherTop, "pinecone"),
    ];

    public static void AddTo(ContentBuilder content)
    {
        content.Hud.Screen("QuestOverviewView").WithSubScreens("QuestDetailsView");
        content.Hud.Screen("QuestDetailsView").WithCurrencies(diamonds: true);

        // Each pass has its own stage and icon, so a factory keeps the right pair even if it runs
        // after the loop.
        foreach (var (stage, icon) in StageIcons)
            content.Assets.Add(AssetCategory.Icon, stage, () => Icons.Find(icon)!);
    }
}
