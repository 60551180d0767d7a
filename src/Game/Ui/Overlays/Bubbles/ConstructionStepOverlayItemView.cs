using static Pallmere.Game.Ui.GameWorldOverlayView;

namespace Pallmere.Game.Ui;

/// <summary>Marks a bubble over a site that has a screen for its steps. A click on the bubble then acts like a click on the site.</summary>
public sealed record SiteWithScreen : IUiData;

/// <summary>Shows the materials for the next step of a building. A click builds the step, or leads to what is missing.</summary>
public sealed class ConstructionStepOverlayItemView : GameWorldOverlayItemView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    /// <summary>The part of the bubble outside its materials. A click there acts like a click on the site.</summary>
    [UiRef] public Button Button = null!;

    /// <summary>The elements for materials. Further materials aren't shown.</summary>
    [UiRef] public ConstructionStepOverlayItemElementView[] Elements = [];

    /// <summary>Together with the entity and the material, this key lets guidance point at an element.</summary>
    public Key ReferenceType;

    private List<ZoneIntData> _requiredMaterials = [];
    private bool _hasScreen;

    public override void Setup(OverlayId overlayId, IUiData? uiData)
    {
        MessageHub.Subscribe<ZoneStorageChangedEvent>(change => OnAmountChanged(change.StorageItemType), this);
        MessageHub.Subscribe<ZoneCurrencyChangedEvent>(change => OnAmountChanged(change.NewCurrencyValue.ZoneType), this);
        _hasScreen = uiData is SiteWithScreen;
        if (!_hasScreen)
            MessageHub.Subscribe<ClickedOnWorldObjectEvent>(OnWorldObjectClicked, this);
        // The bubble may be reused for the next step without being set up again.
        MessageHub.Subscribe<ZoneBuildingStepIncreasedEvent>(_ => ShowStep(), this);
        ShowStep();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked.Add(() => OnSlotClicked(0));
        foreach (var (slot, element) in Elements.Index())
            element.Button.Clicked.Add(() => OnSlotClicked(slot));
    }

    private void ShowStep()
    {
        if (!InfoService.Stage.Construction.IsUnderConstruction(EntityId))
            return;
        _requiredMaterials = InfoService.Stage.Construction.GetRequiredMaterials(EntityId);
        Redraw();
    }

    private void OnAmountChanged(Key type)
    {
        if (_requiredMaterials.Exists(material => material.ZoneType == type))
            Redraw();
    }

    private void Redraw() => Elements.ShowEach(
        _requiredMaterials, (element, material) => element.Show(material, Held(material), new(ReferenceType, EntityId, material.ZoneType)));

    private void OnWorldObjectClicked(ClickedOnWorldObjectEvent click)
    {
        if (click.ReferenceId == EntityId)
            OnSlotClicked(0);
    }

    private void OnSlotClicked(int slot)
    {
        if (_hasScreen)
        {
            MessageHub.Publish(new EntityClickedEvent(EntityId));
            return;
        }

        if (InfoService.Stage.Construction.CanCompleteBuildingStep(EntityId))
        {
            MessageHub.Publish(new CostOverlayDeductionConfirmedEvent(EntityId));
            return;
        }

        var isOwnLacking = slot < _requiredMaterials.Count && IsLacking(_requiredMaterials[slot]);
        foreach (var material in isOwnLacking ? [_requiredMaterials[slot]] : _requiredMaterials.FindAll(IsLacking))
            GuidanceService.GuideMeTo(material.ZoneType, null, material.Value);
    }

    private bool IsLacking(ZoneIntData material) => Held(material) < material.Value;

    private int Held(ZoneIntData material) => InfoService.Player.Items.GetAmount(material.ZoneType, TimeService.GetDateTimeNow());
}
