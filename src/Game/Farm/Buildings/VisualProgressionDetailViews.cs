/*
 * Three cards for a landmark: one pays for its unlock, one pays for the next upgrade step and one
 * leads to its stage. Set stores the building type and calls Refresh, in which each card reads its
 * content anew from the info service. While a card is enabled, each ZoneItemAddedOrRemovedEvent
 * runs Refresh again. The buttons hide the card and pass on a request, so the landmark's state is
 * not changed here. Set has to come before use, because Refresh and the button handlers rely on
 * BuildingType.
 */
namespace Pallmere.Game.Farm;

/// <summary>
/// A card in the bubble of a landmark. It is updated when the player's goods change, and only requests a step, which the HUD then plays.
/// </summary>
public abstract class VisualProgressionDetailView : Component, IBackKeyHandler
{
    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;
    [Install] public IVisualProgressionUpgradeService VisualProgressionUpgradeService = null!;

    /// <summary>
    /// Written only by Set. The button handlers read it at the moment of the click, so a card can
    /// be given another building without registering them again.
    /// </summary>
    protected Key BuildingType { get; private set; }

    protected IZoneVisualProgressionBuildingInfo Buildings => InfoService.Stage.VisualProgressionBuildingInfo;

    protected string NameWithLevel =>
        $"{UiLoca.NameOf(BuildingType)} {Buildings.GetLevel(BuildingType)}/{Buildings.GetMaxLevel(BuildingType)}";

    public void Set(Key buildingType)
    {
        // The type has to be stored first, because Refresh reads it.
        BuildingType = buildingType;
        Refresh();
    }

    public void OnBackKey()
    {
        // Going back also clears the selected building, whereas Request hides the card and leaves
        // the selection as it is.
        VisualProgressionUpgradeService.SetSelectedBuilding(Key.None);
        SceneObject.ActiveSelf = false;
    }

    /// <summary>
    /// Runs from Set and again on each item event, so an implementation has to be repeatable: it
    /// assigns values and must not add click handlers.
    /// </summary>
    protected abstract void Refresh();

    /// <summary>
    /// Hard currency is left out of the check, so the player's goods alone have to cover the costs.
    /// </summary>
    protected bool CanPay(IReadOnlyList<ZoneIntData> costs) => InfoService.Player.Items.CanDeduct(costs, useHardCurrency: false).HasEnough;

    /// <summary>Whether the reward makes other items at the workbench, which costs energy.</summary>
    protected bool IsProducer(Key reward) =>
        InfoService.GameDesign.MergeTwoProducerConfigs.Contains(reward)
            && InfoService.GameDesign.MergeTwoProducerConfigs.Get(reward).ProductionBatchAmount > 0;

    protected void Request<T>(T request)
        where T : IMessage
    {
        // Hiding comes first, so the card is already inactive when the message goes out.
        SceneObject.ActiveSelf = false;
        MessageHub.Publish(request);
    }

    /// <summary>
    /// Passing this as the owner is what lets OnDisabled drop the subscription. A hidden card does
    /// not follow the goods, and the next Set brings it up to date.
    /// </summary>
    protected override void OnEnabled() => MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(_ => Refresh(), this);

    protected override void OnDisabled()
    {
        // Without this, enabling the card again would add a second subscription and Refresh would
        // run twice for one event.
        MessageHub.Forget(this);
    }
}

public sealed class VisualProgressionUnlockBuilding : VisualProgressionDetailView
{
    [UiRef] public Button UnlockButton = null!;
    [UiRef] public Label BuildingLocaName = null!;
    [UiRef] public SceneObject RewardGroup = null!;
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public SceneObject RewardEnergyIcon = null!;
    [UiRef] public VisualProgressionCostView[] Costs = [];

    /// <summary>
    /// Registered once here and not in Refresh, which runs many times.
    /// </summary>
    protected override void OnCreated() => UnlockButton.Clicked.Add(() => Request(new UnlockVisualProgressionBuildingAction(BuildingType)));

    protected override void Refresh()
    {
        var costs = Buildings.GetUnlockCost(BuildingType);
        // Takes the first reward that is not CharacterXp: for XP followed by an item, the item is
        // shown. The Key.None check below covers a list without such a reward.
        var reward = Buildings.GetUnlockRewards(BuildingType).Find(static item => item.ZoneType != Key.CharacterXp).ZoneType;
        BuildingLocaName.Text = UiLoca.NameOf(BuildingType);
        RewardGroup.ActiveSelf = reward != Key.None;
        // Without a reward the icons keep their former values, which the inactive group hides.
        if (reward != Key.None)
        {
            RewardIcon.ZoneType = reward;
            RewardEnergyIcon.ActiveSelf = IsProducer(reward);
        }

        Costs.ShowEach(costs, static (view, cost) => view.Set(cost.ZoneType, cost.Value));
        // Since item events run Refresh, the button becomes usable as soon as the goods suffice,
        // even while the card is open.
        UnlockButton.Interactable = CanPay(costs);
    }
}

public sealed class VisualProgressionUpgradeBuildingView : VisualProgressionDetailView
{
    [UiRef] public Button SubmitButton = null!;
    [UiRef] public Label Title = null!;
    [UiRef] public Label StepInstructions = null!;
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public SceneObject RewardEnergyIcon = null!;
    [UiRef] public TooltipSource RewardTooltipSource = null!;
    [UiRef] public VisualProgressionCostView[] Costs = [];

    /// <summary>Visible only for a level that has several steps.</summary>
    [UiRef] public ProgressBarSizeDeltaView SubStepProgressBar = null!;

    protected override void OnCreated() =>
        SubmitButton.Clicked.Add(() => Request(new UpgradeVisualProgressionBuildingAction(BuildingType)));

    protected override void Refresh()
    {
        // The costs are for the next step only, but the reward is that of the level's final step.
        // Its list needs at least one entry, and only the first is shown.
        var (costs, reward) = (Buildings.GetNextStepCost(BuildingType), Buildings.GetFinalStepRewards(BuildingType)[0].ZoneType);
        var (done, steps) = Buildings.GetStepProgress(BuildingType);
        Title.Text = NameWithLevel;
        RewardIcon.ZoneType = RewardTooltipSource.ZoneTypeSource = reward;
        RewardEnergyIcon.ActiveSelf = IsProducer(reward);
        Costs.ShowEach(costs, static (view, cost) => view.Set(cost.ZoneType, cost.Value));
        // An explanation of what is missing takes precedence over the step count. With done = 1
        // and steps = 3 and nothing missing, the text gets 2 and 3, while the bar gets 1 and 3.
        var missing = InfoService.ExplainMissingTask(costs);
        StepInstructions.Text = missing?.ToString() ?? Loca.GetText("VisualProgression.steps", $"{done + 1}", $"{steps}");
        // A level with a single step has no count worth showing, so the label then appears only to
        // explain something missing.
        StepInstructions.SceneObject.ActiveSelf = missing != null || steps >= 2;
        SubStepProgressBar.SceneObject.ActiveSelf = steps >= 2;
        SubStepProgressBar.ShowCount((int)done, (int)steps);
        SubmitButton.Interactable = CanPay(costs);
    }
}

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

    /// <summary>
    /// Looked up at each read, so a click uses the stage that belongs to the building at that
    /// moment.
    /// </summary>
    private EntityId Stage => Buildings.GetExplorationStage(BuildingType);

    /// <returns>Whether the stage has stars at all.</returns>
    public static bool ShowStars(IInfoService info, EntityId stage, Image[] stars)
    {
        var milestones = info.Stage.StageMilestones;
        if (!milestones.HasRewardConfig(stage) || milestones.GetTotalPoints(stage) <= 0)
            return false;

        // A star is coloured while its index is below the progress: with progress 2, stars 0 and 1
        // are coloured and star 2 is grey.
        foreach (var (index, star) in stars.Index())
            star.IsGrey = index >= milestones.GetStarProgress(stage);

        return true;
    }

    protected override void OnCreated() => StageEnterButton.Clicked.Add(() =>
    {
        SceneObject.ActiveSelf = false;
        LandmarkDeparture.Request(Stage, InfoService, MessageHub);
    });

    protected override void Refresh()
    {
        var (keeper, isFinished) = (Buildings.GetProgressionBuildingCharacter(Stage), !Buildings.IsUnderConstruction(BuildingType));
        Heading.Text = NameWithLevel;
        NpcImage.ZoneType = keeper;
        CallToActionText.Text =
            Loca.GetText(isFinished ? "VisualProgression.finished" : "VisualProgression.callToAction", UiLoca.NameOf(keeper));
        MainReward.SceneObject.ActiveSelf = !isFinished;
        if (!isFinished)
            MainReward.ZoneType = Buildings.GetUpgradeRewards(BuildingType)[0].ZoneType;

        StarsRewardsGroup.ActiveSelf = ShowStars(InfoService, Stage, StarRewardFills);
        // GetRewardConfig is asked only after ShowStars has confirmed that the stage has a config.
        if (StarsRewardsGroup.ActiveSelf)
        {
            StarRewards.ShowEach(
                InfoService.Stage.StageMilestones.GetRewardConfig(Stage).PointRewards, static (image, tier) =>
                    image.ZoneType = tier.Rewards[0].ZoneType);
        }

        var exists = InfoService.GameDesign.StageConfigs.Contains(Stage);
        StageEnterButton.Interactable = exists;
        StageEnterButtonText.Key = exists ? ExploreKey : NotAvailableKey;
    }
}
