using SkiaSharp;

namespace Pallmere.Engine.Canvas;

/// <summary>
/// Changes how the graphic on the same object is drawn. When there are several, each works on the result of those before it.
/// </summary>
public abstract class GraphicEffect : Component
{
    protected abstract void Draw(Painter painter, Inner inner);

    /// <summary>The graphic with all effects that come before this one.</summary>
    protected internal readonly struct Inner(Graphic graphic, int before)
    {
        public void Draw(Painter painter)
        {
            var components = graphic.SceneObject.ComponentList;
            for (var i = before - 1; i >= 0; i--)
            {
                if (components[i] is not GraphicEffect { IsRunning: true } effect)
                    continue;
                effect.Draw(painter, new Inner(graphic, i));
                return;
            }

            graphic.Draw(painter);
        }

        /// <summary>Draws the graphic with a transform of the painter's space, either whole or only a part of it.</summary>
        public void Draw(Painter painter, SKMatrix transform, SKRect? area = null)
        {
            var state = painter.Save();
            var place = painter.Transform(transform);
            if (area is { } seen)
                painter.Canvas.ClipRect(seen);
            Draw(painter);
            painter.Restore(state);
            painter.Return(place);
        }
    }
}
