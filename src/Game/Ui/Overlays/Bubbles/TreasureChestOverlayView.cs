using static Pallmere.Game.Ui.GameWorldOverlayView;

namespace Pallmere.Game.Ui;

/// <summary>Marks a chest. Guidance finds the mark by the chest's type and entity.</summary>
public sealed class TreasureChestOverlayView : GameWorldOverlayItemView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public UiDynamicReferenceComponent UiReference = null!;

    public override void Setup(OverlayId overlayId, IUiData? uiData)
    {
        var type = InfoService.Stage.ZoneType.Get(EntityId);
        UiReference.Reference = new UiReferenceKey(type, EntityId, type);
    }
}
