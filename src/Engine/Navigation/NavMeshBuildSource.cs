namespace Pallmere.Engine.Navigation;

public enum AreaType
{
    Walkable,
    NotWalkable,
}

public enum NavMeshShape
{
    Mesh,
    Box,
    Sphere,
    Capsule,
}

/// <summary>Ground to walk on, or something in the way.</summary>
/// <param name="Shape">The form of the ground or obstacle.</param>
/// <param name="Size">A box's edges. Round shapes have their radius in x, a capsule its height in y.</param>
/// <param name="Transform">The matrix from the shape's space, in which it lies around zero, to the world.</param>
/// <param name="Area">Whether its top is ground or its whole body an obstacle.</param>
/// <param name="Mesh">The mesh of a source with the shape <see cref="NavMeshShape.Mesh"/>.</param>
public readonly record struct NavMeshBuildSource(NavMeshShape Shape, Vector3 Size, Matrix4x4 Transform, AreaType Area, Mesh? Mesh = null)
{
    private static readonly Mesh Cube = new MeshBuilder().Box(default, Vector3.One, Color.White).Build();
    private static readonly Mesh Drum = BuildDrum();

    /// <summary>Spheres and capsules become cylinders, because only their outline from above matters.</summary>
    internal (Mesh Mesh, Matrix4x4 ToWorld) Body => Shape switch
    {
        NavMeshShape.Box => (Cube, Matrix4x4.CreateScale(Vector3.Abs(Size)) * Transform),
        NavMeshShape.Sphere => (Drum, Matrix4x4.CreateScale(Size.X, 2 * Size.X, Size.X) * Transform),
        NavMeshShape.Capsule => (Drum, Matrix4x4.CreateScale(Size.X, Math.Max(Size.Y, 2 * Size.X), Size.X) * Transform),
        _ => (Mesh ?? throw new InvalidOperationException("A navigation source of the shape Mesh has no mesh."), Transform),
    };

    public static NavMeshBuildSource Box(Vector3 center, Vector3 size, AreaType area) =>
        new(NavMeshShape.Box, size, Matrix4x4.CreateTranslation(center), area);

    private static Mesh BuildDrum()
    {
        const int Sides = 10;
        var drum = new MeshBuilder();
        var half = Vector3.UnitY / 2;
        for (var side = 0; side < Sides; side++)
        {
            var a = Rim(side);
            var b = Rim(side + 1);
            drum.Triangle(half, a + half, b + half, Color.White).Triangle(-half, b - half, a - half, Color.White);
        }

        return drum.Build();

        static Vector3 Rim(int side) => new(MathF.Sin(side * MathF.Tau / Sides), 0, MathF.Cos(side * MathF.Tau / Sides));
    }
}
