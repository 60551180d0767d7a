namespace Pallmere.Game.Story;

/// <summary>The arrow over an object, with sparkles that spread as far as the object does.</summary>
public class PositionMarkerView : Component
{
    /// <summary>Canvas units that the sparkles take for a unit of the world.</summary>
    private const float Spread = 56;

    /// <summary>Nearer together they would hide a small thing.</summary>
    private const float LeastWidth = 180;

    /// <summary>Canvas units from the tip to the arrow's middle, and from there to its rim.</summary>
    public const float ArrowDistance = 95, ArrowRadius = 70;

    public float SelectionMarkerScale = 2;

    [UiRef(Optional = true)] private readonly Rectangle? _selectionEffect = null;

    public EntityId Entity { get; set; }

    /// <summary>In degrees to the left; the tip stays.</summary>
    public float Lean
    {
        get;
        set
        {
            field = value;
            Transform.LocalEulerAngles = new Vector3(0, 0, value);
        }
    }

    /// <summary>Where it would be, leaning like that, from the canvas's middle.</summary>
    public Vector2 MiddleOfArrow(float lean)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(lean));
        return new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y) + ArrowDistance * new Vector2(-sine, cosine);
    }

    public void ShowMarker(bool showMarker) => SceneObject.ActiveSelf = showMarker;

    public void SetMarkerTarget(Vector2 projectedTargetPosition) => Transform.LocalPosition = new Vector3(projectedTargetPosition, 0);

    public void ShowSelectionMarkerAtTarget(Vector3 size)
    {
        _selectionEffect?.SetSize(Vector2.Max(
            new Vector2(size.X * 2, size.Y) * SelectionMarkerScale * Spread, new Vector2(LeastWidth, 0)));
        ShowMarker(true);
    }
}

/// <summary>
/// Stands for an object that can't be clicked where it is. A click on the marker does it in the object's place, or leads to what must be
/// cleared first if fog lies over it.
/// </summary>
public sealed class HiddenPositionMarkerView : PositionMarkerView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;
    [UiRef] public Button Button = null!;

    [UiRef] private readonly Image _question = null!;
    [UiRef] private readonly ZoneTypeImage _picture = null!;

    private bool _isInFog;

    /// <param name="picture">None for what lies in the fog.</param>
    public void ShowPicture(Key? picture)
    {
        _isInFog = picture == null;
        _question.SceneObject.ActiveSelf = _isInFog;
        _picture.SceneObject.ActiveSelf = !_isInFog;
        if (picture is { } type)
            _picture.SetZoneTypeAndCategory(type, AssetCategory.Icon);
    }

    public void Answer()
    {
        if (_isInFog)
            GuidanceService.GuideMeToClearUnveilGroup(InfoService.Stage.UnveilInfo.GetUnveilGroupFromEntity(Entity), null);
        else
            MessageHub.Publish(new EntityClickedEvent(Entity));
    }

    protected override void OnCreated() => Button.Clicked.Add(Answer);
}
