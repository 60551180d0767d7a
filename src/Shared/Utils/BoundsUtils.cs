namespace Pallmere.Shared.Utils;

public static class BoundsUtils
{
    /// <param name="renderer">The renderer, whose box is in the world's space.</param>
    /// <param name="ignoreSkinning">Whether to measure a figure in its rest pose.</param>
    public static Bounds GetRendererBounds(Renderer renderer, bool ignoreSkinning)
    {
        if (!ignoreSkinning || renderer is not SkinnedMeshRenderer { Meshes.Count: > 0 } figure)
            return renderer.Bounds;
        return figure.Meshes.Select((mesh, i) => mesh.Bounds.Transform(RestOf(i) * figure.Transform.ToWorld))
            .Aggregate(static (all, piece) => all.Include(piece));

        Matrix4x4 RestOf(int piece) => piece < figure.BindPoses.Count && Matrix4x4.Invert(figure.BindPoses[piece], out var rest)
            ? rest
            : Matrix4x4.Identity;
    }

    /// <summary>The box around everything active at and below the object, or an empty box.</summary>
    /// <param name="subject">The object. It is moved temporarily for local bounds.</param>
    /// <param name="ignoreSkinning">Whether to measure figures in their rest pose. This doesn't affect the first renderer.</param>
    /// <param name="ignoreParticleRenderers">Whether to leave out particles such as smoke and sparks.</param>
    /// <param name="getLocalBounds">Whether to measure as if the object stood at the origin, without rotation and scale.</param>
    public static Bounds GetChildRendererBounds(
        SceneObject subject, bool ignoreSkinning = false, bool ignoreParticleRenderers = false, bool getLocalBounds = false)
    {
        var renderers = subject.GetAllInChildren<Renderer>();
        renderers.RemoveAll(renderer => ignoreParticleRenderers && renderer is ParticleRenderer);
        if (renderers.Count == 0)
            return default;
        var place = subject.Transform;
        var before = (place.LocalPosition, place.LocalRotation, place.LocalScale);
        if (getLocalBounds)
        {
            place.Position = Vector3.Zero;
            place.Rotation = Quaternion.Identity;
            place.LocalScale = Vector3.One;
        }

        var bounds = renderers.Skip(1).Select(renderer => GetRendererBounds(renderer, ignoreSkinning))
            .Where(static box => box.Size.LengthSquared() >= 1e-10f).Aggregate(renderers[0].Bounds, static (all, box) => all.Include(box));
        if (getLocalBounds)
            (place.LocalPosition, place.LocalRotation, place.LocalScale) = before;
        return bounds;
    }
}
