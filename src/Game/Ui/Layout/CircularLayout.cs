namespace Pallmere.Game.Ui;

/// <summary>
/// Places its children on an arc. Dragging along the arc turns it; dragging away from it takes a child out and leaves a copy.
/// </summary>
public sealed class CircularLayout : Component, IUpdate, IChildrenObserver
{
    private const float TopAngle = 90;

    private readonly List<CircularLayoutElement> _elements = [];

    /// <summary>The parent of a child that was taken out. If it is null, this is the screen.</summary>
    [UiRef(Optional = true)] private readonly SceneObject? _dragParent;
    private float _radius = 700;

    /// <summary>The radius in pixels at which a child is taken out; 0 never takes one out.</summary>
    private float _dragZoneRadius;
    private float _centerYOffset;
    private float _maxDegreesGap = 45;

    /// <summary>
    /// The distance from the top of the arc at which children begin to fade, and the distance from there at which they are invisible.
    /// </summary>
    private float _fadeOutDistance = 300;
    private float _fadeOutGradientDistance = 100;
    private bool _autoResetAngleOnShow = true;

    /// <summary>With fewer children than this, the arc can't be turned.</summary>
    private int _angleLockedIfLE;

    /// <summary>With this number of children or more, they fade; -1 never fades them.</summary>
    private int _fadeOutIfGE = -1;
    private bool _autoHideOnDragElement;
    private float _angle;
    private bool _hierarchyDirty = true;
    private bool _positionsDirty = true;

    public delegate void BeginDragDelegate(CircularLayoutElement element, Vector2 screenPosition);

    public delegate void DragDelegate(CircularLayoutElement element, Vector2 screenPosition);

    public delegate void EndDragDelegate(CircularLayoutElement element, Vector2 screenPosition, bool isCancelled);

    public BeginDragDelegate? BeginDragDelegateCb { get; set; }

    public DragDelegate? DragDelegateCb { get; set; }

    public EndDragDelegate? EndDragDelegateCb { get; set; }

    public bool AngleLocked { get; set; }

    /// <summary>The angle in degrees, counter-clockwise.</summary>
    public float Angle
    {
        get => _angle;
        set
        {
            if (AngleLocked)
                return;
            _angle = value;
            _positionsDirty = true;
            RestrictAngle();
        }
    }

    public bool NotEnoughElementsToRotate => _elements.Count < _angleLockedIfLE;

    private float Gap => Math.Min(360f / _elements.Count, _maxDegreesGap);

    private float MaxAngle => Math.Max(0, _elements.Count - 1) * Gap / 2;

    public void AddToAngle(float angle) => Angle -= angle;

    public void AddToAngle(Vector2 directionVector) => AddToAngle(Vector3.Dot(new Vector3(directionVector, 0), Transform.Right));

    public bool IsInDragZone(Vector2 screenPoint)
    {
        if (_dragZoneRadius == 0)
            return false;
        var center = SceneObject.GetInParents<UiCanvas>().ToPixel(Transform.ToWorldPoint(new Vector3(0, _centerYOffset, 0)));
        var distance = Vector2.Distance(screenPoint, center);
        return NotEnoughElementsToRotate || (_radius > _dragZoneRadius ? distance < _dragZoneRadius : distance > _dragZoneRadius);
    }

    public void StartDragElement(CircularLayoutElement element)
    {
        var dragged = element.SceneObject;
        if (dragged.Parent != SceneObject)
        {
            PallmereCoreLogger.Error($"{dragged.Name} is no child of {SceneObject.Name} and can not be detached", this);
            return;
        }

        var copy = element.Instantiate(SceneObject);
        copy.ToggleView.InitLike(element.ToggleView);
        copy.SceneObject.Name = dragged.Name;
        copy.SceneObject.SiblingIndex = dragged.SiblingIndex;
        dragged.Name = "Dragged" + dragged.Name;
        dragged.SetParent(_dragParent ?? SceneObject.GetInParents<UiCanvas>()!.SceneObject);
        element.SetFadeOut(1);
        if (_autoHideOnDragElement)
            SceneObject.ActiveSelf = false;
    }

    public void SetDirty()
    {
        _hierarchyDirty = true;
        _positionsDirty = true;
    }

    public void OnChildrenChanged() => SetDirty();

    public void Update()
    {
        if (_hierarchyDirty)
            UpdateHierarchy();
        if (_positionsDirty)
            UpdatePositions();
    }

    protected override void OnEnabled()
    {
        if (_autoResetAngleOnShow)
            _angle = 0;
        SetDirty();
    }

    private static bool IsValidChild(SceneObject child) =>
        child is { ActiveSelf: true, Transform: Rectangle } && child.Get<CircularLayoutElement>() != null
        && child.Get<LayoutItem>() is not { IsIgnored: true };

    private void RestrictAngle() => _angle = NotEnoughElementsToRotate ? 0 : Math.Clamp(_angle, -MaxAngle, MaxAngle);

    private void UpdateHierarchy()
    {
        _elements.Clear();
        _elements.AddRange(SceneObject.Children.Where(IsValidChild).Select(static child => child.Get<CircularLayoutElement>()!));
        RestrictAngle();
        _hierarchyDirty = false;
    }

    private void UpdatePositions()
    {
        var fades = _fadeOutIfGE >= 0 && _fadeOutIfGE <= _elements.Count;
        for (var i = 0; i < _elements.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(_angle + MaxAngle + TopAngle - Gap * i));
            var place = (Rectangle)_elements[i].Transform;
            place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0.5f);
            place.AnchoredPosition = new Vector2(_radius * cos, _radius * sin + _centerYOffset);
            _elements[i].SetFadeOut(fades ? Visibility(_radius * new Vector2(cos, sin - 1).Length()) : 1);
        }

        _positionsDirty = false;
    }

    private float Visibility(float distanceFromTop) => _fadeOutGradientDistance != 0
        ? 1 - Math.Clamp((distanceFromTop - _fadeOutDistance) / _fadeOutGradientDistance, 0, 1)
        : distanceFromTop < _fadeOutDistance ? 1 : 0;
}
