/*
 * Shows who waits at the landmark, what finishing the level gives and which stars the stage has,
 * and sends the player there. Refresh derives all of it from BuildingType, and the stage is looked
 * up from the building. The click handler hides the card and hands the stage to LandmarkDeparture.
 * ShowStars is static, so it can also fill star images outside this card.
 */
namespace Pallmere.Game.Farm;

/// <summary>Leads to the stage with the landmark's missing piece, even after the piece has been returned.</summary>
public sealed class VisualProgressionStageView : VisualProgressionDetailView
{
    private const string ExploreKey = "VisualProgression.explorationButton";
    private const string NotAvailableKey = "VisualProgression.stageNotAvailable";

    [UiRef] public Label Heading = null!;
    [UiRef] public ZoneTypeImage NpcImage = null!;
    [UiRef] public Label CallToActionText = null!;
    [UiRef] public ZoneTypeImage MainReward = null!;
    [UiRef] public SceneObject StarsRewardsGroup = null!;
    [UiRef] public ZoneTypeImage[] StarRewards = [];
    [UiRef] public Image[] StarRewardFills = [];
    [UiRef] public Button StageEnterButton = null!;
    [UiRef] public LocalizedMeshText StageEnterButtonText = null!;

    private EntityId Stage => Buildings.GetExplorationStage(BuildingType);

    /// <returns>Whether the stage has stars at all.</returns>
    public static bool ShowStars(IInfoService info, EntityId stage, Image[] stars)
    {
        var milestones = info.Stage.StageMilestones;
        // When this returns false the star images are left untouched, so the caller has to hide
        // them itself.
        if (!milestones.HasRewardConfig(stage) || milestones.GetTotalPoints(stage) <= 0)
            return false;

        foreach (var (index, star) in stars.Index())
            star.IsGrey = index >= milestones.GetStarProgress(stage);

        return true;
    }

    protected override void OnCreated() => StageEnterButton.Clicked.Add(() =>
    {
        // The departure does not go through Request, so the card has to hide itself here.
        SceneObject.ActiveSelf = false;
        LandmarkDeparture.Request(Stage, InfoService, MessageHub);
    });

    protected override void Refresh()
    {
        // The character is looked up by stage, but the construction state by building type.
        var keeper = Buildings.GetProgressionBuildingCharacter(Stage);
        var isFinished = !Buildings.IsUnderConstruction(BuildingType);
        Heading.Text = NameWithLevel;
        NpcImage.ZoneType = keeper;
        CallToActionText.Text =
            Loca.GetText(isFinished ? "VisualProgression.finished" : "VisualProgression.callToAction", UiLoca.NameOf(keeper));
        MainReward.SceneObject.ActiveSelf = !isFinished;
        // The upgrade rewards are read only while there is something left to build; the first one
        // stands for the level.
        if (!isFinished)
            MainReward.ZoneType = Buildings.GetUpgradeRewards(BuildingType)[0].ZoneType;

        StarsRewardsGroup.ActiveSelf = ShowStars(InfoService, Stage, StarRewardFills);
        if (StarsRewardsGroup.ActiveSelf)
        {
            // Each tier is shown by its first reward, so a tier needs at least one.
            StarRewards.ShowEach(
                InfoService.Stage.StageMilestones.GetRewardConfig(Stage).PointRewards, static (image, tier) =>
                    image.ZoneType = tier.Rewards[0].ZoneType);
        }

        // The building can name a stage that has no config. The button then stays visible but
        // disabled, with a text that says so.
        var exists = InfoService.GameDesign.StageConfigs.Contains(Stage);
        StageEnterButton.Interactable = exists;
        StageEnterButtonText.Key = exists ? ExploreKey : NotAvailableKey;
    }
}
