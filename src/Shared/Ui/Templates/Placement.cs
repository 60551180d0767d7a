namespace Pallmere.Shared.Ui.Templates;

/// <summary>The place of an element, collected from its attributes.</summary>
internal sealed class Placement
{
    /// <summary>
    /// The point of the parent to which the element is anchored, as shares of the parent's size. If it is null, the parent's layout places
    /// the element.
    /// </summary>
    public Vector2? Anchor { get; private set; }

    public bool FillsWidth { get; set; }

    public bool FillsHeight { get; set; }

    /// <summary>The distance from the anchored edges inwards; from the middle, it is to the right and upwards.</summary>
    public Vector2 Offset;

    public float? Width { get; set; }

    public float? Height { get; set; }

    public float? MinWidth { get; set; }

    public float? MinHeight { get; set; }

    public float Grow { get; set; }

    /// <summary>Reads an anchor such as "top-left". "fill" covers the parent, "top-fill" its upper edge.</summary>
    public void ReadAnchor(string text)
    {
        var place = new Vector2(0.5f);
        var isAcross = false;
        foreach (var word in text.Split('-'))
        {
            switch (word)
            {
                case "left": place.X = 0; break;
                case "right": place.X = 1; break;
                case "bottom": place.Y = 0; isAcross = true; break;
                case "top": place.Y = 1; isAcross = true; break;
                case "center": break;
                case "fill": Fill(isAcross, place); break;
                default: throw new TemplateValueException($"\"{text}\" is no place such as top-left, center or fill");
            }
        }

        Anchor = place;
    }

    public void Apply(SceneObject subject, SceneObject? parent)
    {
        var layout = parent?.Get<LayoutGroup>();
        // An element without a parent may be put anywhere later, so it gets both kinds of placement.
        if (Anchor == null && (layout != null || parent == null))
            ApplyInLayout(subject, layout);
        if (layout == null || Anchor != null)
            ApplyFreely(subject);
    }

    private void Fill(bool isAcross, Vector2 place)
    {
        FillsWidth = isAcross || place.X == 0.5f;
        FillsHeight = !isAcross;
    }

    private void ApplyInLayout(SceneObject subject, LayoutGroup? layout)
    {
        Axis? direction = layout == null || layout.Get<Split>() != null ? null : (layout as LinearLayout)?.Direction ?? Axis.Horizontal;
        var growsWidth = direction != Axis.Vertical ? Grow : 0;
        var growsHeight = direction != Axis.Horizontal ? Grow : 0;
        if (Width == null && Height == null && MinWidth == null && MinHeight == null && Grow == 0 && !FillsWidth && !FillsHeight)
            return;
        subject.Add(new LayoutItem
        {
            Width = Width, Height = Height, MinWidth = MinWidth, MinHeight = MinHeight,
            GrowWidth = FillsWidth ? 1 : growsWidth > 0 ? growsWidth : null,
            GrowHeight = FillsHeight ? 1 : growsHeight > 0 ? growsHeight : null,
        });
    }

    private void ApplyFreely(SceneObject subject)
    {
        if (Anchor != null)
            subject.Add(new LayoutItem { IsIgnored = true, MinWidth = MinWidth, MinHeight = MinHeight });
        var rectangle = (Rectangle)subject.Transform;
        var hasContent = subject.Components.Any(static component => component is LayoutGroup or Label);
        if (Anchor == null && Width == null && Height == null && !hasContent)
        {
            FillsWidth = true;
            FillsHeight = true;
        }

        var anchor = Anchor ?? new Vector2(0.5f);
        var inwards = new Vector2(anchor.X > 0.5f ? -1 : 1, anchor.Y > 0.5f ? -1 : 1);
        rectangle.Pivot = anchor;
        rectangle.AnchorMin = new Vector2(FillsWidth ? 0 : anchor.X, FillsHeight ? 0 : anchor.Y);
        rectangle.AnchorMax = new Vector2(FillsWidth ? 1 : anchor.X, FillsHeight ? 1 : anchor.Y);
        rectangle.SizeDelta = new Vector2(FillsWidth ? -2 * Offset.X : Width ?? 0, FillsHeight ? -2 * Offset.Y : Height ?? 0);
        // Along an axis that the element fills, it keeps the distance on both sides.
        var stretched = Offset * (Vector2.One - 2 * anchor);
        var own = Offset * inwards;
        rectangle.AnchoredPosition = new Vector2(FillsWidth ? stretched.X : own.X, FillsHeight ? stretched.Y : own.Y);
        if (hasContent && (Width == null && !FillsWidth || Height == null && !FillsHeight))
            subject.Add(new FitToContent { Width = Width == null && !FillsWidth, Height = Height == null && !FillsHeight });
    }
}
