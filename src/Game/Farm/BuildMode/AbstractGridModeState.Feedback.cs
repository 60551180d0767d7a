namespace Pallmere.Game.Farm;

// Shows the player which object is selected, and what has happened to it.
public abstract partial class AbstractGridModeState
{
    private const float PickupHeight = 1;

    private SelectionArrows? _arrows;

    protected void ActivateBuildingHighlightCamera() => GameCamera.ActiveBuildingHighlightCamera(true);

    protected void DeActivateBuildingHighlightCamera() => GameWorldReferenceService.GameCamera?.ActiveBuildingHighlightCamera(false);

    /// <summary>Raises the selected object above its cells and draws it in front of everything, or sets it down again.</summary>
    protected static void Lift(GridObjectComponent subject, bool up, float duration)
    {
        Pickup.PlayPickupAnimation(subject.WorldObject, up ? PickupHeight : 0, duration);
        subject.SceneObject.GetInChildren<LayerChangeComponent>()?.Enabled = up;
    }

    protected void ShowInvalidBuildingSpaceError()
    {
        AudioService.PlayAudio(Assets.RefuseSound, 0, AudioChannel.Effects);
        ShowText("ui.buildMode.invalidBuildingSpace");
    }

    protected void ShowText(string key) => MessageHub.Publish(new ShowNotificationTextEvent(
        Loca.GetText(key), SpawnPositions.WorldSpacePosition,
        SelectedObject!.Transform.Position + new Vector3(0, NotificationTextYOffset, 0),
        DiscardDuplicates: true, FloatingTime: NotificationTextTime));

    protected void PlayPlaceEffect(ZoneFootprintConfig footprint)
    {
        var effect = footprint.GridSizeX switch
        {
            1 or 2 => Assets.ConstructEffect1X1,
            3 or 4 => Assets.ConstructEffect3X3,
            5 or 6 => Assets.ConstructEffect5X5,
            _ => Assets.ConstructEffect7X7,
        };
        var offset = footprint.GridSizeX % 2 == 0 ? Vector3.Zero : new Vector3(0.5f, 0, 0.5f);
        MessageHub.Publish(effect.On(SelectedObject!.Transform) with { PositionOffset = offset });
        AudioService.PlayAudio(Assets.PlaceSound, 0, AudioChannel.Effects);
    }

    protected void ShowSelectionArrows() => _arrows?.Show(
        SelectedObject!.SceneObject, new Vector2(SelectedArea!.Config.GridSizeX, SelectedArea.Config.GridSizeY) * Cell.WorldSize);

    protected void HideSelectionArrows() => _arrows?.Hide();
}
