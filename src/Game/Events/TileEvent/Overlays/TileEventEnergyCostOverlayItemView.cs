namespace Pallmere.Game.Events;

/// <summary>Shows how much energy a tile costs. A click pays it.</summary>
public sealed class TileEventEnergyCostOverlayItemView : TileEventOverlayItemView
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITileEventService TileEventService = null!;

    [UiRef] public Label AmountText = null!;
    [UiRef] public Button Button = null!;

    private ViewData _data;

    public override void Setup(IUiData uiData)
    {
        _data = (ViewData)uiData;
        AmountText.Text = StringViewFormatter.IntToStringSeparator(_data.TileInfo.EnergyCost);
    }

    protected override void OnCreated() => Button.Clicked.Add(OnClicked);

    private void OnClicked()
    {
        // A tool may have cleared the tile since the bubble appeared.
        if (TileEventService.GetSceneView() is { IsInteractable: true } scene && scene.IsValidToolForTile(Key.Energy, _data.FlatIndex))
            scene.PayWithEnergy(_data.TileInfo);
        MessageHub.Publish(new CostOverlayItemClickedEvent(_data.FlatIndex));
    }
}
