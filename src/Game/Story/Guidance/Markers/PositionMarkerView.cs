namespace Pallmere.Game.Story;

/// <summary>The arrow over an object, with sparkles that spread as far as the object does.</summary>
public class PositionMarkerView : Component
{
    /// <summary>Canvas units that the sparkles take for a unit of the world.</summary>
    private const float Spread = 56;

    public float SelectionMarkerScale = 2;

    [UiRef(Optional = true)] private readonly Rectangle? _selectionEffect = null;

    public EntityId Entity { get; set; }

    public void ShowMarker(bool showMarker) => SceneObject.ActiveSelf = showMarker;

    public void SetMarkerTarget(Vector2 projectedTargetPosition) => Transform.LocalPosition = new Vector3(projectedTargetPosition, 0);

    public void ShowSelectionMarkerAtTarget(Vector3 size)
    {
        _selectionEffect?.SetSize(new Vector2(size.X * 2, size.Y) * SelectionMarkerScale * Spread);
        ShowMarker(true);
    }
}

/// <summary>Stands for an object in the fog. A click leads to what must be cleared first.</summary>
public sealed class HiddenPositionMarkerView : PositionMarkerView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [UiRef] public Button Button = null!;

    public void RequestGuidance() =>
        GuidanceService.GuideMeToClearUnveilGroup(InfoService.Stage.UnveilInfo.GetUnveilGroupFromEntity(Entity), null);

    protected override void OnCreated() => Button.Clicked.Add(RequestGuidance);
}
