namespace Pallmere.Content.Goods;

internal static class RewardsContent
{
    public static void AddTo(ContentBuilder content)
    {
        content.Services.RewardViewFactoryService = new RewardViewFactoryService
        {
            ItemRewardPrefab = Card("ItemRewardCard"),
            FragmentRewardPrefab = Card("FragmentRewardCard"),
            BoostRewardPrefab = Card("BoostRewardCard"),
            NpcGachaBoostRewardPrefab = Card("NpcBoostRewardCard"),
        };
        content.Assets.Add(AssetCategory.Ui3dPrefab, Key.Treasure_ChestA1,
            static () => new Template(static () => TreasureModels.Opening(TreasureModels.GoldenChest, "Activity")));
        content.Hud.Element("RewardHudButton").On(HudStages.Home);
        content.Hud.Screen("RewardOverviewScreenView");
    }

    private static Template Card(string name) => UiTemplates.Find(name)!.Template;
}
