using static Modules.ZoneSimulation.Ids.EntityIdConstants;

namespace Pallmere.Content.Story;

internal static class QuestContent
{
    /// <summary>What stands for a stage over its dialogs.</summary>
    private static readonly (EntityId Stage, string Icon)[] StageIcons =
        [(HomeStage, "home"), (StageC1S1, "hazelnut"), (StageC1S2, "chalk"), (StageC1S3, "reeds"), (StageC1S4, "pinecone")];

    public static void AddTo(ContentBuilder content)
    {
        content.Hud.Screen("QuestOverviewView").WithSubScreens("QuestDetailsView");
        content.Hud.Screen("QuestDetailsView").WithCurrencies(diamonds: true);

        foreach (var (stage, icon) in StageIcons)
            content.Assets.Add(AssetCategory.Icon, stage, () => Icons.Find(icon)!);
    }
}
