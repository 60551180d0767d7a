namespace Pallmere.Content.World;

/// <summary>A model is built when it is needed first, beside the frames; then all objects with its name share it.</summary>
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
