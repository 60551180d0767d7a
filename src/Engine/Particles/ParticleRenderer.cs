namespace Pallmere.Engine.Particles;

/// <summary>
/// Draws its mesh once for each particle of the system on the same object, all in one go. Its bounds follow the particles.
/// </summary>
public sealed class ParticleRenderer : InstancedRenderer
{
    private Matrix4x4[] _places = [];
    private Color[] _tints = [];
    private (float Nearness, int Index)[] _order = [];
    private int _changesShown = -1;

    public ParticleRenderer() => CastsShadows = false;

    /// <summary>
    /// The direction in which cameras look at the particles. If it is set, the farthest are drawn first, as transparent particles need.
    /// </summary>
    public Vector3? SeenAlong { get; init; }

    /// <summary>
    /// The distance from the main camera at which particles begin to shrink towards it, so that a speck before the lens doesn't look like a
    /// ball.
    /// </summary>
    public float ShrinksFrom { get; init; }

    private ParticleSystem System =>
        field ??= Get<ParticleSystem>() ?? throw new InvalidOperationException($"\"{SceneObject.Name}\" has no particle system.");

    private protected override Matrix4x4 Origin => System.IsLocal ? Transform.ToWorld : Matrix4x4.Identity;

    private protected override void Gather()
    {
        if (_changesShown == System.Changes)
            return;
        _changesShown = System.Changes;
        var particles = System.Particles;
        var eye = ShrinksFrom > 0 ? Camera.Main?.Transform.Position : null;
        if (_places.Length < particles.Length)
            Reserve(2 * particles.Length);
        for (var i = 0; i < particles.Length; i++)
            _order[i] = (-Vector3.Dot(particles[i].Position, SeenAlong ?? default), i);
        if (SeenAlong != null)
            _order.AsSpan(0, particles.Length).Sort();
        for (var i = 0; i < particles.Length; i++)
        {
            ref readonly var particle = ref particles[_order[i].Index];
            var size = System.SizeOf(particle) * (eye is { } lens ? Math.Min(Vector3.Distance(lens, particle.Position) / ShrinksFrom, 1) : 1);
            _places[i] = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(Rotation.Euler(particle.Rotation));
            _places[i].Translation = particle.Position;
            _tints[i] = System.ColorOf(particle);
        }

        Set(_places.AsSpan(0, particles.Length), _tints.AsSpan(0, particles.Length));
    }

    private void Reserve(int count)
    {
        _places = new Matrix4x4[count];
        _tints = new Color[count];
        _order = new (float, int)[count];
    }
}
