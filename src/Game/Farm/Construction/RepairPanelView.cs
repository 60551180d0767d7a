/*
 * Shows the price of a repair and passes the payment on to the deduction service. SetInitialData
 * has to run before the button is clicked, because it fills the data and the cost that the click
 * uses. The view does not repair anything itself: the caller's two actions are handed over and
 * report whether the player paid or gave up. Closing the view publishes RepairPanelClosedEvent.
 */
namespace Pallmere.Game.Farm;

/// <param name="RepairAction">Called when the player pays. Its parameter tells whether diamonds replace missing goods.</param>
/// <param name="ButtonText">The key of the button's text.</param>
public readonly record struct RepairPanelData(EntityId ReferenceId, Action<bool> RepairAction, Action? AbortAction, string ButtonText)
    : IUiData;

public readonly record struct RepairPanelClosedEvent(EntityId ReferenceId) : IMessage;

/// <summary>Asks for the price of repairing an object. The code that has opened it also closes it.</summary>
[Spare]
public sealed class RepairPanelView : GameUiView
{
    private const string NameLocalizationKey = "ui.repairPanel.";
    private const string IsVisible = "ActionPanelIsVisible";

    [Install] public IInfoService InfoService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public Animator Animator = null!;
    [UiRef] public LocalizedMeshText BuildingName = null!;
    [UiRef] public LocalizedMeshText ActionName = null!;
    [UiRef] public ZoneTypeImage CostIcon = null!;
    [UiRef] public Label ResourceAmount = null!;
    [UiRef] public Button RepairButton = null!;

    private RepairPanelData _data;
    private ZoneIntData _costs;

    public override void SetInitialData(IUiData? data)
    {
        // The data is a struct, so null or another type throws here.
        _data = (RepairPanelData)data!;
        var type = InfoService.Stage.ZoneType.Get(_data.ReferenceId);
        // The first cost is the one that is both shown and deducted. An empty list throws.
        _costs = InfoService.Stage.Pricing.GetPrice(type).Costs[0];
        var name = NameLocalizationKey + GameEnum.GetName(type);
        // A type can have its own text for this panel. Without one, its general name is used.
        BuildingName.Key = Loca.HasKey(name) ? name : UiLoca.LocaName(type);
        ActionName.Key = _data.ButtonText;
        CostIcon.ZoneType = _costs.ZoneType;
        ResourceAmount.Text = $"{_costs.Value}";
    }

    protected override void OnLoaded() => RepairButton.Clicked.Add(RepairButtonClicked);

    protected override void OnOpenedView() => Animator.SetBool(IsVisible, true);

    protected override void OnClosingView() => Animator.SetBool(IsVisible, false);

    protected override void OnClosed() => MessageHub.Publish(new RepairPanelClosedEvent(EntityId.Invalid));

    private void RepairButtonClicked() => ItemDeductionService.Deduct(new()
    {
        Costs = [_costs], OnPlayerExecuteDeductionAction = _data.RepairAction, OnPlayerAbortDeductionAction = _data.AbortAction,
    });
}
