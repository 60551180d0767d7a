/*
 * Collects faces in two growing lists and copies them into arrays when the mesh is built.
 * Triangle, Quad and Box all end in Face, which appends the corners and the indices that refer to
 * them. Build leaves the lists as they are, so a later call returns a mesh with the earlier faces
 * too.
 */
namespace Pallmere.Engine.Rendering;

/// <summary>Builds a mesh from flat-shaded faces. Every face has its own corners with one normal and one colour.</summary>
public sealed class MeshBuilder
{
    private readonly List<Vertex> _vertices = [];
    private readonly List<uint> _indices = [];

    /// <summary>Adds a triangle whose corners run clockwise when seen from its front.</summary>
    public MeshBuilder Triangle(Vector3 a, Vector3 b, Vector3 c, Color color)
    {
        Face(color, a, b, c);
        return this;
    }

    /// <inheritdoc cref="Triangle"/>
    public MeshBuilder Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Color color)
    {
        Face(color, a, b, c, d);
        return this;
    }

    public MeshBuilder Box(Vector3 center, Vector3 size, Color color)
    {
        var l = center - size / 2;
        var h = center + size / 2;
        // Each quad runs clockwise seen from outside the box, because Face derives the normal from
        // that order. This one faces -Z.
        Quad(new(l.X, l.Y, l.Z), new(l.X, h.Y, l.Z), new(h.X, h.Y, l.Z), new(h.X, l.Y, l.Z), color);
        Quad(new(h.X, l.Y, h.Z), new(h.X, h.Y, h.Z), new(l.X, h.Y, h.Z), new(l.X, l.Y, h.Z), color);
        Quad(new(l.X, l.Y, h.Z), new(l.X, h.Y, h.Z), new(l.X, h.Y, l.Z), new(l.X, l.Y, l.Z), color);
        Quad(new(h.X, l.Y, l.Z), new(h.X, h.Y, l.Z), new(h.X, h.Y, h.Z), new(h.X, l.Y, h.Z), color);
        Quad(new(l.X, h.Y, l.Z), new(l.X, h.Y, h.Z), new(h.X, h.Y, h.Z), new(h.X, h.Y, l.Z), color);
        Quad(new(l.X, l.Y, h.Z), new(l.X, l.Y, l.Z), new(h.X, l.Y, l.Z), new(h.X, l.Y, h.Z), color);
        return this;
    }

    public Mesh Build()
    {
        Vertex[] vertices = [.. _vertices];
        // This has to happen before the mesh takes the array and can upload it.
        Vertex.ShareOutward(vertices);
        return new Mesh(vertices, [.. _indices]);
    }

    private void Face(Color color, params ReadOnlySpan<Vector3> corners)
    {
        // Only the first three corners decide the normal, so a quad must be flat.
        var normal = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]).Normalized();
        var first = (uint)_vertices.Count;
        foreach (var corner in corners)
            _vertices.Add(new Vertex(corner, normal, color.ToBytes()));
        // A fan around the first corner: four corners starting at 8 give the triangles 8, 9, 10
        // and 8, 10, 11.
        for (var i = 2u; i < corners.Length; i++)
            _indices.AddRange([first, first + i - 1, first + i]);
    }
}
