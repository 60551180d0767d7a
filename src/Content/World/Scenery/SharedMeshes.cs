namespace Pallmere.Content.World;

/// <summary>
/// Stores the meshes of models by name. A mesh is created in the background when it is needed for the first time, and all objects with the
/// same name share it.
/// </summary>
public static class SharedMeshes
{
    private static readonly Dictionary<string, Mesh> Meshes = [];

    public static bool AreShaped => Meshes.Values.All(static mesh => mesh.IsShaped);

    public static Mesh Get(string name, Func<Sculptor> model, bool isOnGround = true)
    {
        if (!Meshes.TryGetValue(name, out var mesh))
            Meshes[name] = mesh = new Mesh(BackgroundWork.Run(() => model().Build(isOnGround)));
        return mesh;
    }
}
