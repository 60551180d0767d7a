/*
 * Shows one queue slot, where Key.None stands for an empty one and switches the active background
 * off.
 */
namespace Pallmere.Game.Ui;

public sealed class MapProductionSlotTooltipView : Component
{
    [UiRef] private readonly ZoneTypeImage _goodInQueue = null!;
    [UiRef] private readonly SceneObject _activeBackground = null!;

    public void SetIcon(Key good)
    {
        _activeBackground.ActiveSelf = good != Key.None;
        _goodInQueue.ZoneType = good;
    }
}
