using SkiaSharp;

namespace Pallmere.Engine.Canvas;

/// <summary>Changes how the graphic beside it is drawn. Of several, each works on what the earlier ones have made.</summary>
public abstract class GraphicEffect : Component
{
    protected abstract void Draw(Painter painter, Inner inner);

    /// <summary>The graphic with the effects that come before one.</summary>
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

        /// <summary>Moved by a transform of the painter's space, and perhaps only an area of it.</summary>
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
