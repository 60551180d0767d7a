/*
 * Puts a progress bar and a button over a world object that takes several energy payments. A click
 * on the button or on the object publishes CostOverlayDeductionConfirmedEvent, which this class
 * also receives to decide again whether it is visible. The bar follows ZoneInvestEnergyAction
 * instead and computes its share from the design's step costs and the energy invested so far.
 * Setup reads EntityId at once, so the entity must be known by then.
 */
namespace Pallmere.Game.Farm;

/// <summary>Shows how much is left of an object that needs energy several times. It appears after the first time.</summary>
public sealed class ExplorationMultipleActionOverlayItem : GameWorldOverlayItemView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public ProgressBarSizeDeltaView AmountProgressbar = null!;
    [UiRef] public Button Button = null!;
    [UiRef] public CanvasGroup CanvasGroup = null!;
    [UiRef] public UiDynamicReferenceComponent DynamicEntityReferenceComponent = null!;
    [UiRef(Optional = true)] public SimpleUiAnimation? FeedbackAnimator;

    private int Step => InfoService.Stage.Construction.GetConstructionStep(EntityId);

    /// <summary>Returns 1 before any energy was invested. If nothing costs anything, it is 0.</summary>
    public static float ShareLeft(IReadOnlyList<int> stepCosts, int step, int invested) =>
        stepCosts.Sum() is > 0 and var total ? 1 - (float)(invested + stepCosts.Take(step).Sum()) / total : 0;

    public override void Setup(GameWorldOverlayView.OverlayId overlayId, IUiData? uiData)
    {
        MessageHub.Subscribe<CostOverlayDeductionConfirmedEvent>(_ => UpdateOverlay(), this);
        MessageHub.Subscribe<ClickedOnWorldObjectEvent>(OnWorldObjectClicked, this);
        MessageHub.Subscribe<ZoneInvestEnergyAction>(_ => AmountProgressbar.SetPercentage(ShareLeft()), this);
        DynamicEntityReferenceComponent.Reference = new UiReferenceKey(Key.UIEnergyBubble, EntityId, Key.None);
        AmountProgressbar.SetPercentageInstantly(ShareLeft());
        UpdateOverlay();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked.Add(OnDeductionConfirmed);
    }

    private float ShareLeft()
    {
        var steps = InfoService.GameDesign.ConstructionSteps.Get(InfoService.Stage.ZoneType.Get(EntityId)).Steps;
        // A step without materials stays in the list with cost 0, so that the list positions still
        // match the step number.
        var costs = steps.ConvertAll(step => step.RequiredMaterials is [var first, ..] ? first.Value : 0);
        // With costs 10, 20 and 30, step 1 and 5 invested, 15 of 60 are paid and 0.75 is left.
        return ShareLeft(costs, Step, InfoService.Stage.Energy.GetInvestedEnergyIn(EntityId));
    }

    private void UpdateOverlay()
    {
        var isShown = Step > 0;
        // Alpha alone would leave an invisible button that still catches clicks, so the two flags
        // below change with it.
        CanvasGroup.Alpha = isShown ? 1 : 0;
        CanvasGroup.Interactable = isShown;
        CanvasGroup.BlocksRaycasts = isShown;
        if (isShown)
            SceneObject.SiblingIndex = int.MaxValue;
    }

    private void OnWorldObjectClicked(ClickedOnWorldObjectEvent click)
    {
        if (click.ReferenceId == EntityId)
            OnDeductionConfirmed();
    }

    private void OnDeductionConfirmed()
    {
        FeedbackAnimator?.Play(backwards: false);
        MessageHub.Publish(new CostOverlayDeductionConfirmedEvent(EntityId));
    }
}
