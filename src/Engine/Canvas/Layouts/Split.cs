namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Makes the layout on the same object a row on a wide canvas and a column on any other.</summary>
public sealed class Split : Component, ILayoutElement, IUpdate
{
    public const float WideCanvas = 2500;

    /// <summary>The smallest width of the canvas in a window that is about as wide as high, such as half of a desktop.</summary>
    public const float HalfWideCanvas = 1600;

    private UiCanvas? _canvas;
    private bool _isReversed;

    /// <summary>The smallest width of the canvas at which the children form a row.</summary>
    public float From { get; set; } = WideCanvas;

    /// <summary>The width of the canvas from which on the children form a column again.</summary>
    public float To { get; set; } = float.PositiveInfinity;

    /// <summary>The margins above the row and above the column, if they differ.</summary>
    public float[] MarginsAbove { get; set; } = [];

    /// <summary>Whether the left half of the row becomes the bottom of the column, near the player's thumbs.</summary>
    public bool ReversesUpright { get; set; }

    public void Update()
    {
        _canvas ??= SceneObject.GetInParents<UiCanvas>()?.Root;
        var direction = _canvas?.Rectangle.Size.X is { } width && width >= From && width < To ? Axis.Horizontal : Axis.Vertical;
        if (Get<LinearLayout>() is { } layout && layout.Direction != direction)
            layout.Direction = direction;
        if (MarginsAbove is [var row, var column])
            SetMarginAbove(direction == Axis.Horizontal ? row : column);
        if (_isReversed != (ReversesUpright && direction == Axis.Vertical) && _canvas != null)
            Reverse();
    }

    /// <summary>This component comes before its layout, so it turns the layout before that is measured.</summary>
    public LayoutSize Measure(Axis axis)
    {
        Update();
        return LayoutSize.NoOpinion;
    }

    protected override void OnEnabled() => _canvas = null;

    private void SetMarginAbove(float margin)
    {
        if (Get<LinearLayout>() is { } layout && layout.Padding.Top != margin)
            layout.Padding = layout.Padding with { Top = margin };
    }

    private void Reverse()
    {
        _isReversed = !_isReversed;
        foreach (var child in SceneObject.Children.ToArray())
            child.SiblingIndex = 0;
    }
}
