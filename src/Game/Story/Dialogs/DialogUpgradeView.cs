namespace Pallmere.Game.Story;

/// <summary>Ends the dialog about a landmark with the costs of its next step, or with the journey to its stage.</summary>
public sealed class DialogUpgradeView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [UiRef] public LocalizedMeshText Heading = null!;
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public ZoneTypeImage NpcImage = null!;
    [UiRef] public SceneObject RewardEnergyIcon = null!;
    [UiRef] public VisualProgressionCostView[] Costs = [];
    [UiRef] public LocalizedMeshText StepInstructions = null!;
    [UiRef] public LocalizedMeshText ButtonText = null!;
    [UiRef] public Button CompleteButton = null!;
    [UiRef] public Button GoToMergeBoardButton = null!;
    [UiRef] public Button ShowMeButton = null!;
    [UiRef] public SceneObject StageRequirement = null!;
    public string GenericCompleteText = "";
    public string ExploreText = "";

    private Key _buildingType;
    private ZoneIntData _missingItem;

    private IZoneVisualProgressionBuildingInfo Landmarks => InfoService.Stage.VisualProgressionBuildingInfo;

    public void Set(Key buildingType)
    {
        _buildingType = buildingType;
        var reward = Landmarks.GetFinalStepRewards(buildingType).FirstOrDefault().ZoneType;
        RewardIcon.ShowOrHide(reward);
        RewardEnergyIcon.ActiveSelf = InfoService.GameDesign.MergeTwoProducerConfigs.TryGet(reward) is { ProductionBatchAmount: > 0 };
        var (done, steps) = Landmarks.GetStepProgress(buildingType);
        var costs = Landmarks.GetNextStepCost(buildingType);
        var explanation = InfoService.ExplainMissingTask(costs);
        StepInstructions.SceneObject.ActiveSelf = explanation != null || steps > 1;
        if (explanation != null)
            StepInstructions.Set(explanation.Key, [explanation.Quest]);
        else
            StepInstructions.SetParameters(done + 1, steps);
        ShowCosts(costs);

        var leadsAway = Landmarks.IsExplorationStageUnlocked(buildingType);
        ButtonText.Key = leadsAway ? ExploreText : GenericCompleteText;
        StageRequirement.ActiveSelf = leadsAway;
        if (!leadsAway)
            return;
        NpcImage.ZoneType = Landmarks.GetProgressionBuildingCharacter(Landmarks.GetExplorationStage(buildingType));
        Heading.SetParameters(Loca.GetText(UiLoca.LocaName(NpcImage.ZoneType)));
    }

    protected override void OnCreated()
    {
        CompleteButton.Clicked.Add(CompleteStep);
        ShowMeButton.Clicked.Add(ShowMissing);
    }

    private void ShowCosts(IReadOnlyList<ZoneIntData> costs)
    {
        Costs.ShowEach(costs, static (view, cost) => view.Set(cost.ZoneType, cost.Value));
        var unaffordable =
            costs.Where(cost => !InfoService.Player.Items.CanDeduct([cost], useHardCurrency: false).HasEnough).ToList();
        _missingItem = unaffordable.Find(cost => cost.ZoneType != Key.SoftCurrency && !InfoService.HasTaskFor(cost.ZoneType));
        CompleteButton.Interactable = unaffordable.Count == 0;
        GoToMergeBoardButton.SceneObject.ActiveSelf = unaffordable.Count > 0 && _missingItem.ZoneType == Key.None;
        ShowMeButton.SceneObject.ActiveSelf = _missingItem.ZoneType != Key.None;
    }

    private void ShowMissing()
    {
        if (GuidanceService.GuideMeTo(_missingItem.ZoneType, (Rectangle)ShowMeButton.Transform, _missingItem.Value))
            MessageHub.Publish(new UiHudStateEvents.ReturnToMainHudScreenCommand());
    }

    private void CompleteStep()
    {
        if (Landmarks.IsExplorationStageUnlocked(_buildingType))
            LandmarkDeparture.Request(Landmarks.GetExplorationStage(_buildingType), InfoService, MessageHub);
        else
            MessageHub.Publish(new UpgradeVisualProgressionBuildingAction(_buildingType));
    }
}
