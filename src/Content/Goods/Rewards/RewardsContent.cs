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
        content.Assets.Add(AssetCategory.Ui3dPrefab, ZoneTypeNames.Key.Treasure_ChestA1, () => new Template(OpeningChest));
        content.Hud.Element("RewardHudButton").On(HudStages.Home);
        content.Hud.Screen("RewardOverviewScreenView");
    }

    private static SceneObject OpeningChest()
    {
        var chest = TreasureModels.GoldenChest.Make(0);
        chest.Add(new Animator { States = [LidAt(activity: 0, degrees: 0), LidAt(activity: 1, TreasureModels.OpenAngle)] });
        return chest;
    }

    private static AnimatorState LidAt(int activity, float degrees) => new()
    {
        Name = $"Activity{activity}",
        Conditions = [new AnimatorCondition("Activity", activity)],
        Fade = 0.35f,
        Clip = new AnimationClip { Length = 1, Loops = true, Movement = (pose, _) => pose.Turn("Lid", degrees) },
    };

    private static Template Card(string name) => UiTemplates.Find(name)!.Template;
}
