namespace Pallmere.Content.Art;

/// <summary>
/// A body of rigid parts that turn about joints. The joint of a part is relative to the joint of its parent, and its shape is relative to
/// its own joint. Figures face +z.
/// </summary>
public sealed class Figure
{
    public const string Body = "Body";
    public const string Head = "Head";

    private readonly List<Part> _parts = [];

    public readonly record struct Part(string Name, string? Parent, Vector3 Joint, Sculptor Shape);

    public IReadOnlyList<Part> Parts => _parts;

    public Figure Add(string name, string? parent, Vector3 joint, Action<Sculptor> shape)
    {
        var sculptor = new Sculptor();
        shape(sculptor);
        _parts.Add(new Part(name, parent, joint, sculptor));
        return this;
    }

    /// <summary>Adds a part on the left and its mirror image on the right. Their names end in L and R.</summary>
    public Figure AddPair(string name, string? parent, Vector3 joint, Action<Sculptor> shape)
    {
        Add(name + "R", parent, joint, shape);
        return Add(name + "L", parent, joint * new Vector3(-1, 1, 1), s => s.At(default, default, new Vector3(-1, 1, 1), shape));
    }
}
