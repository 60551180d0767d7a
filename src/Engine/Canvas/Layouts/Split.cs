namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Makes the layout beside it a row on a wide canvas and a column on any other.</summary>
public sealed class Split : Component, ILayoutElement, IUpdate
{
    public const float WideCanvas = 2500;

    private UiCanvas? _canvas;
    private bool _isReversed;

    /// <summary>What stands left in the row goes to the bottom of the column, near the player's thumbs.</summary>
    public bool ReversesUpright { get; set; }

    public void Update()
    {
        _canvas ??= SceneObject.GetInParents<UiCanvas>()?.Root;
        var direction = _canvas?.Rectangle.Size.X >= WideCanvas ? Axis.Horizontal : Axis.Vertical;
        if (Get<LinearLayout>() is { } layout && layout.Direction != direction)
            layout.Direction = direction;
        if (_isReversed != (ReversesUpright && direction == Axis.Vertical) && _canvas != null)
            Reverse();
    }

    /// <summary>It stands before its layout, which so is turned before it is measured.</summary>
    public LayoutSize Measure(Axis axis)
    {
        Update();
        return LayoutSize.NoOpinion;
    }

    protected override void OnEnabled() => _canvas = null;

    private void Reverse()
    {
        _isReversed = !_isReversed;
        foreach (var child in SceneObject.Children.ToArray())
            child.SiblingIndex = 0;
    }
}
