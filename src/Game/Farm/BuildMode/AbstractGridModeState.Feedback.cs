namespace Pallmere.Game.Farm;

// What shows the player which object is in hand, and what became of it.
public abstract partial class AbstractGridModeState
{
    private const float PickupHeight = 1;
    private const float ArrowGap = 1;
    private const float ArrowScale = 2;

    /// <summary>The side that each arrow lies on, and its turn.</summary>
    private static readonly (Vector2 Side, float Turn)[] ArrowSides =
        [(new(0, 1), 180), (new(1, 0), 270), (new(0, -1), 0), (new(-1, 0), 90)];

    private SceneObject[] _arrows = [];

    protected void ActivateBuildingHighlightCamera() => GameCamera.ActiveBuildingHighlightCamera(true);

    protected void DeActivateBuildingHighlightCamera() => GameWorldReferenceService.GameCamera?.ActiveBuildingHighlightCamera(false);

    /// <summary>What is in hand hangs above its cells, and nothing hides it.</summary>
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

    /// <summary>They hang on the object, and turn with it.</summary>
    protected void ShowSelectionArrows()
    {
        var reach = new Vector2(SelectedArea!.Config.GridSizeX, SelectedArea.Config.GridSizeY) * Cell.WorldSize / 2 + new Vector2(ArrowGap);
        foreach (var (arrow, (side, turn)) in _arrows.Zip(ArrowSides))
        {
            arrow.SetParent(SelectedObject!.SceneObject, keepWorldPlacement: false);
            arrow.Transform.LocalPosition = new Vector3(side.X * reach.X, 0, side.Y * reach.Y);
            arrow.Transform.LocalRotation = Rotation.Euler(0, turn, 0);
            arrow.Transform.LocalScale = new Vector3(ArrowScale);
            arrow.ActiveSelf = true;
        }
    }

    protected void HideSelectionArrows()
    {
        foreach (var arrow in _arrows.Where(static arrow => arrow.IsAlive()))
        {
            arrow.ActiveSelf = false;
            arrow.SetParent(null, keepWorldPlacement: false);
        }
    }

    private void PrepareArrows()
    {
        _arrows = [.. ArrowSides.Select(_ => _arrowPrefab!.Instantiate())];
        HideSelectionArrows();
    }

    private void DestroySelectionArrows()
    {
        Array.ForEach(_arrows, static arrow => arrow.Destroy());
        _arrows = [];
    }
}
