/*
 * Shows how much the player holds of the material that a boost costs, next to the price. Setup
 * takes the price from the boost's configuration, and Redraw reads the held amount anew at the
 * start and after each storage change of that material. A click only opens the screen for this
 * entity: the amount isn't checked and nothing is paid here.
 */
using static Pallmere.Game.Ui.GameWorldOverlayView;

namespace Pallmere.Game.Ui;

/// <summary>Shows the price for starting a building's loot boost. A click opens the boost's screen.</summary>
public sealed class StageResourceLootBoostOverlayItemView : GameWorldOverlayItemView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public UiDynamicReferenceComponent DynamicEntityReferenceComponent = null!;
    [UiRef] public Button Button = null!;
    [UiRef] public ZoneTypeImage CostIcon = null!;
    [UiRef] public Label CostText = null!;
    public UiViewType StageResourceLootBoostScreenViewType = null!;
    public Color EnoughResourcesTextColor;
    public Color NotEnoughResourcesTextColor;

    private ZoneIntData _cost;

    public override void Setup(OverlayId overlayId, IUiData? uiData)
    {
        // Set before the subscription and the first Redraw, since both OnStorageChanged and Redraw
        // read it.
        _cost = ((ViewData)uiData!).BoostConfig.BoostActivationCost;
        MessageHub.Subscribe<ZoneStorageChangedEvent>(OnStorageChanged, this);
        Redraw();
        // Only the entity is filled in, so the key is the same whatever the boost costs.
        DynamicEntityReferenceComponent.Reference = new UiReferenceKey(default, EntityId, default);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Button.Clicked.Add(OpenScreen);
    }

    private void OnStorageChanged(ZoneStorageChangedEvent change)
    {
        // Changes of other materials can't alter the text or its colour.
        if (change.StorageItemType == _cost.ZoneType)
            Redraw();
    }

    private void Redraw()
    {
        var held = InfoService.Player.Items.GetAmount(_cost.ZoneType, TimeService.GetDateTimeNow());
        CostIcon.ZoneType = _cost.ZoneType;
        // The held amount isn't cut to the price: 25 held at a price of 10 shows 25/10. Exactly 10
        // already counts as enough for the colour.
        CostText.Text = $"{held}/{_cost.Value}";
        CostText.Color = held < _cost.Value ? NotEnoughResourcesTextColor : EnoughResourcesTextColor;
    }

    private void OpenScreen()
    {
        UiHelperUtils.PunchScaleFeedback(Button.Transform);
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(StageResourceLootBoostScreenViewType, new EntityViewData(EntityId)));
    }

    public readonly record struct ViewData(ZoneStageResourceBoostConfig BoostConfig) : IUiData;
}
