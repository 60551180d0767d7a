using SkiaSharp;

namespace Pallmere.Engine.Particles;

/// <summary>
/// Draws the particles of the system on the same object on the canvas, around the element's pivot. Sizes and speeds are in canvas units.
/// </summary>
public class ParticleGraphic : Graphic
{
    private const int PictureSize = 128;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    public ParticleGraphic() => RaycastTarget = false;

    public ParticleSystem? System { get => field ??= Get<ParticleSystem>(); set; }

    /// <summary>The picture of a particle. Without one, particles are slips of paper.</summary>
    public Sprite? Sprite { get; set; }

    // Particles fly far beyond their element, however small it is.
    protected internal override float Bleed => 10_000;

    protected internal override void Draw(Canvas.Painter painter)
    {
        if (System is not { ParticleCount: > 0 } system)
            return;
        var canvas = painter.Canvas;
        var rect = Rectangle.Rect;
        var toLocal = system.IsLocal ? Matrix4x4.Identity : Transform.ToLocal;
        var scale = Vector3.TransformNormal(Vector3.UnitX, toLocal).Length();
        foreach (ref readonly var particle in system.Particles)
        {
            var place = Vector3.Transform(particle.Position, toLocal);
            canvas.Save();
            canvas.Translate(place.X - rect.X, rect.Max.Y - place.Y);
            canvas.RotateDegrees(particle.Rotation.Z);
            Draw(painter, particle, system.SizeOf(particle) * scale / 2, system.ColorOf(particle) * Color);
            canvas.Restore();
        }
    }

    /// <summary>The part of the picture that a particle shows, as shares from the lower left corner.</summary>
    protected virtual Rect PartOf(in Particle particle) => new(0, 0, 1, 1);

    private void Draw(Canvas.Painter painter, in Particle particle, float half, Color color)
    {
        if (Sprite == null)
        {
            // A slip of paper that tumbles shows more or less of its face.
            var height = half * 0.6f * Math.Abs(float.CosPi(particle.Rotation.X / 180));
            painter.Canvas.DrawRect(new SKRect(-half, -height, half, height), painter.Paint(color));
            return;
        }

        var part = PartOf(particle);
        var picture = Sprite.At((int)(PictureSize / part.Width), (int)(PictureSize / part.Height));
        var source = SKRect.Create(part.X * picture.Width, (1 - part.Max.Y) * picture.Height, PictureSize, PictureSize);
        painter.Canvas.DrawImage(picture.Image, source, new SKRect(-half, -half, half, half), Smooth, painter.Tint(color));
    }
}
