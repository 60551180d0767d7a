namespace Pallmere.Content.Art;

// This part changes a model that already has its shape. So the same method can create a house, its building site, its ruin and its winter
// look.
public sealed partial class Sculptor
{
    /// <summary>Adds another model to this one.</summary>
    public Sculptor Put(Sculptor part, Vector3 position, float turn = 0, float scale = 1) =>
        At(position, new Vector3(0, turn, 0), new Vector3(scale), _ =>
        {
            var place = _places.Peek();
            _faces.AddRange(part._faces.Select(face => face with
            {
                Corners = Array.ConvertAll(face.Corners, corner => Vector3.Transform(corner, place)),
                Solid = face.Solid > 0 ? face.Solid + _solids : 0,
            }));
            _solids += part._solids;
        });

    /// <summary>Changes the colours of all existing faces. The second argument is the direction in which a face points.</summary>
    public Sculptor Recolor(Func<Color, Vector3, Color> change) => Rework(face =>
    {
        var normal = SculptorMesh.NormalOf(face.Corners);
        return face with { Colors = Array.ConvertAll(face.Colors, color => change(color, normal)) };
    });

    /// <summary>Lets the model look old: all colours fade, and the lights go out.</summary>
    public Sculptor Weathered(float amount = 0.6f) => Rework(face => face with
    {
        Glow = 0,
        Colors = Array.ConvertAll(face.Colors, color =>
            face.Glow > 0 ? Palette.Coal : Color.Lerp(color, Color.Lerp(Palette.Granite, Palette.Moss, 0.2f), amount)),
    });

    /// <summary>
    /// Removes everything above the height. Each solid that reaches this height ends up to <paramref name="ragged"/> lower.
    /// </summary>
    public Sculptor CutAbove(float height, float ragged = 0.03f)
    {
        var feet = _faces.GroupBy(static face => face.Solid)
            .ToDictionary(static solid => solid.Key, static solid => solid.Min(static face => face.Corners.Min(static corner => corner.Y)));
        _faces.RemoveAll(face =>
            face.Solid > 0 ? feet[face.Solid] > Top(face) - 0.05f : Array.Exists(face.Corners, corner => corner.Y > height));
        return Rework(face => face with
        {
            Corners = Array.ConvertAll(face.Corners, corner => corner with { Y = Math.Min(corner.Y, Top(face)) }),
        });

        float Top(Face face) => face.Solid > 0 ? height - Noise.Hash(face.Solid, 5) % 100 / 100f * ragged : height;
    }

    /// <summary>Makes a hole by removing separate faces, such as shingles, within a distance of the centre.</summary>
    public Sculptor Tear(Vector3 center, float radius)
    {
        _faces.RemoveAll(face => face.Solid == 0 && Array.Exists(face.Corners, corner => Vector3.Distance(corner, center) < radius));
        return this;
    }

    /// <summary>The height of the highest corner above the origin.</summary>
    public float Height => _faces.Max(static face => face.Corners.Max(static corner => corner.Y));

    private Sculptor Rework(Func<Face, Face> change)
    {
        for (var i = 0; i < _faces.Count; i++)
            _faces[i] = change(_faces[i]);
        return this;
    }
}
