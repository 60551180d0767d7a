/*
 * Shows how far a building site has come and lets the player collect, buy or look for materials
 * and complete the step. SetInitialData stores the building and draws the card, and
 * UpdateScreenContent draws it again on storage and step events while the view is open. Buying and
 * completing only publish requests. CloseByItself marks each close that the screen starts, and
 * OnClosingView reports that mark in CloseBuildingStagesScreenEvent.
 */
namespace Pallmere.Game.Farm;

/// <param name="ClosedManually">False when the screen has closed itself.</param>
public readonly record struct CloseBuildingStagesScreenEvent(EntityId BuildingId, bool ClosedManually) : IMessage;

/// <summary>The screen of a building site, with its steps and the materials for the next one.</summary>
public class BuildingStagesScreen : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [Install] public IGameWorldReferenceService ReferenceService = null!;

    [UiRef] public BuildingStagesCard Card = null!;

    /// <summary>
    /// Assumed true until CloseByItself says otherwise, so a close from elsewhere counts as manual.
    /// </summary>
    private bool _screenClosedManually;

    protected EntityId BuildingId { get; private set; }

    protected Key BuildingType { get; private set; }

    protected IZoneConstructionDataProvider Construction => InfoService.Stage.Construction;

    public override void SetInitialData(IUiData? data)
    {
        // Set again at each opening, because an earlier one may have left it false.
        _screenClosedManually = true;
        // The screen can only be opened with EntityViewData; null or another type fails here.
        BuildingId = ((EntityViewData)data!).EntityId;
        BuildingType = InfoService.Stage.ZoneType.Get(BuildingId);
        UpdateScreenContent();
    }

    /// <summary>
    /// Runs many times for one opening, so overrides must be repeatable.
    /// </summary>
    protected virtual void UpdateScreenContent()
    {
        var step = Construction.GetConstructionStep(BuildingId);
        Card.ShowBuilding(BuildingType, Construction.GetOverrideTaskType(BuildingType));
        Card.ShowSteps(
            step, Construction.GetConstructionStepAmount(BuildingType), Construction.GetConstructionStepReward(BuildingType, step));
        Card.Conditions.ShowEach(Construction.GetRequiredMaterials(BuildingId), ShowMaterial);
        Card.CompleteStageButton.SceneObject.ActiveSelf = Construction.CanCompleteBuildingStep(BuildingId);
    }

    protected override void OnLoaded() => Card.CompleteStageButton.Clicked.Add(CompleteBuildingStep);

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<ZoneBuildingStepIncreasedEvent>(OnStepIncreased, this);
        MessageHub.Subscribe<ZoneStorageChangedEvent>(_ => UpdateScreenContent(), this);
        // The rewards of the last step appear at the site.
        if (ReferenceService.TryGetWorldReference(BuildingId, out var site))
            ReferenceService.GameCamera?.AlignInScreenCenter(site.Transform.Position);
    }

    protected override void OnClosingView()
    {
        // The last step is completed while the card is still closing, and there is no next step to show.
        MessageHub.UnsubscribeAll(this);
        MessageHub.Publish(new CloseBuildingStagesScreenEvent(BuildingId, _screenClosedManually));
    }

    private void ShowMaterial(ConditionItemView row, ZoneIntData material)
    {
        var type = material.ZoneType;
        var isForSale = InfoService.Player.HardCurrency.CanBeConvertedToHardCurrency(type, isQuestConversion: false);
        // For a type that can be bought, the plan also takes hard currency into account, which
        // gives the price for the button below.
        var plan = InfoService.Player.Items.CanDeduct(material, isForSale);
        row.SetView(type, EntityId.Invalid, plan.CurrentAmount, plan.RequestedAmount, plan.HasEnough, false, UiLoca.LocaName(type));
        row.AmountText.Color = plan.HasEnough ? Card.ItemsAvailableColor : Card.MissingItemsColor;

        row.PremiumButton.SceneObject.ActiveSelf = isForSale && !plan.HasEnough;
        row.PremiumButton.PremiumPrice = plan.HardCurrencyInfo.NeededAmount;
        // Rows are filled again on each update. Without clearing, the handlers would pile up and
        // one click would buy several times, or for an earlier material.
        row.PremiumButton.PremiumButton.Clicked.Clear();
        row.PremiumButton.PremiumButton.Clicked.Add(() => BuyMissing(material, plan.MissingAmount, row.PremiumButton));

        row.GuidanceButtonReference.Reference = new UiReferenceKey(Key.UIGuidanceButton, EntityReference.Invalid, type);
        row.GuidanceButton.Clicked.Clear();
        row.GuidanceButton.Clicked.Add(() =>
        {
            // The screen gives way only if the guidance has accepted the request; otherwise it
            // stays open.
            if (GuidanceService.GuideMeTo(type, row.GuidanceButton.Rectangle, material.Value))
                CloseByItself();
        });
    }

    /// <summary>
    /// The cost is the full amount, but the purchase covers only the gap: with 10 required and 3
    /// missing, the published item has the value 3.
    /// </summary>
    private void BuyMissing(ZoneIntData material, int missing, PremiumButtonView button) => ItemDeductionService.Deduct(new()
    {
        Costs = [material],
        OnPlayerExecuteDeductionAction = _ => MessageHub.Publish(new ZoneBuyItemAction { Item = material with { Value = missing } }),
        PremiumButton = button,
        SkipDeductionFeedback = true,
        SkipMissingResourcesScreen = true,
    });

    private void CompleteBuildingStep()
    {
        // Closing starts before the action goes out, so the screen does not wait for the result of
        // the step.
        CloseByItself();
        MessageHub.Publish(new ZoneCompleteBuildingStepAction { Id = BuildingId });
    }

    private void OnStepIncreased(ZoneBuildingStepIncreasedEvent step)
    {
        // The event is sent for other buildings too. For this one, a further step redraws the
        // card, and a finished building closes it.
        if (step.BuildingId != BuildingId)
            return;
        if (Construction.IsUnderConstruction(BuildingId))
            UpdateScreenContent();
        else
            CloseByItself();
    }

    private void CloseByItself()
    {
        // Has to be set before CloseView, because OnClosingView reads it for the event.
        _screenClosedManually = false;
        CloseView();
    }
}
