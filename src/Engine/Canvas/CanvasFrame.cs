/*
 * Fits the canvases and runs the queued layouts, then paints through one shared painter. Drawing
 * takes the sheets in list order and walks each object tree depth first, so an element draws
 * itself before its children. Opacity travels down as an argument, while a clip stays set on the
 * painter until its subtree is done.
 */
using SkiaSharp;

namespace Pallmere.Engine.Canvas;

/// <summary>Lays out and draws the canvases in each frame.</summary>
internal static class CanvasFrame
{
    private static readonly Painter Painter = new();

    public static void Layout()
    {
        UiCanvas.FitAll();
        LayoutQueue.Run();
    }

    public static void Draw(SKCanvas surface, float height, PictureAtlas? atlas = null)
    {
        Painter.Begin(surface, height, atlas);
        var sheets = UiCanvas.Sheets;
        for (var i = 0; i < sheets.Count; i++)
        {
            Painter.Enter(sheets[i]);
            Draw(sheets[i].SceneObject, OpacityAbove(sheets[i]), sheets[i]);
        }

        Painter.End();
    }

    private static void Draw(SceneObject subject, float opacity, UiCanvas sheet)
    {
        if (!subject.IsActive || subject.Transform is not Rectangle element)
            return;
        if (!Enter(subject.ComponentList, sheet, ref opacity))
            return;
        var saved = DrawOwn(element, opacity);
        var children = subject.ChildList;
        for (var i = 0; i < children.Count; i++)
            Draw(children[i], opacity, sheet);
        if (saved >= 0)
            Painter.Restore(saved);
    }

    /// <summary>Returns false when this branch has nothing to draw now.</summary>
    private static bool Enter(List<Component> components, UiCanvas sheet, ref float opacity)
    {
        for (var i = 0; i < components.Count; i++)
        {
            // A group of alpha 0.5 under an opacity of 0.5 gives 0.25, or 0.5 if it ignores its
            // parents. The comparison with the sheet lets the walk's own root through, while a
            // nested canvas that overrides sorting ends this branch.
            if (components[i] is CanvasGroup group)
                opacity = (group.IgnoresParents ? 1 : opacity) * group.Alpha;
            else if (components[i] is UiCanvas canvas && canvas != sheet && (!canvas.IsRunning || canvas.OverridesSorting))
                return false;
        }

        return true;
    }

    /// <summary>Returns the state to restore after the children, or -1.</summary>
    private static int DrawOwn(Rectangle element, float opacity)
    {
        var saved = -1;
        var components = element.SceneObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is Graphic { IsRunning: true } graphic)
            {
                // Only this graphic is skipped: a clip may still follow, and a group below that
                // ignores its parents can be visible again.
                if (opacity <= 0 || !Painter.MoveTo(element, graphic.Bleed))
                    continue;
                Painter.Opacity = opacity;
                // Passing the full count includes every running effect on the object, even one
                // listed after the graphic.
                new GraphicEffect.Inner(graphic, components.Count).Draw(Painter);
            }
            else if (components[i] is ClipArea { IsRunning: true } clip)
            {
                Painter.MoveTo(element, 0);
                saved = Painter.Clip(clip.Radius);
            }
        }

        return saved;
    }

    /// <summary>
    /// Starts at the parent, because the walk applies the sheet's own groups itself.
    /// </summary>
    private static float OpacityAbove(UiCanvas sheet)
    {
        var opacity = 1f;
        for (var above = sheet.SceneObject.Parent; above != null; above = above.Parent)
        {
            if (above.Get<CanvasGroup>() is not { } group)
                continue;
            // Multiplied before the break, so a group that ignores its parents still contributes
            // its own alpha.
            opacity *= group.Alpha;
            if (group.IgnoresParents)
                break;
        }

        return opacity;
    }
}
