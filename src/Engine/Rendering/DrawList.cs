namespace Pallmere.Engine.Rendering;

/// <summary>Everything that one view shows, sorted so that equal meshes with equal materials are neighbours.</summary>
internal sealed class DrawList
{
    // Near objects are drawn roughly first, because what they hide doesn't have to be coloured.
    private const float NearnessStep = 10;

    private Item[] _items = new Item[256];
    private ulong[] _keys = new ulong[256];
    private Instance[] _found = new Instance[256];
    private Instance[] _sorted = new Instance[256];
    private int _count;
    private Vector3 _eye;
    private Frustum _frustum;

    /// <summary>One entry of the list. The entry of an instanced renderer stands for several of its places.</summary>
    public readonly record struct Item(Mesh Mesh, Material Material, Renderer? Renderer, int Count, int Found, bool IsFading)
    {
        public InstancedRenderer? Many => Renderer as InstancedRenderer;

        public ShaderValues? Values => Renderer?.Values;

        public bool IsBlended => IsFading || Material.IsTransparent;

        public bool CanJoin(in Item other) =>
            other.Mesh == Mesh && other.Material == Material && other.IsFading == IsFading && Values == null && other.Values == null
            && Many == null && other.Many == null;
    }

    public ReadOnlySpan<Item> Items => _items.AsSpan(0, _count);

    /// <summary>The instance data of each item, in the same order.</summary>
    public ReadOnlySpan<Instance> Instances => _sorted.AsSpan(0, _count);

    public void Begin(in Matrix4x4 viewProjection, Vector3 eye)
    {
        Array.Clear(_items, 0, _count);
        _count = 0;
        _eye = eye;
        _frustum = new Frustum(viewProjection);
    }

    public void Add(Renderer renderer, Mesh mesh, in Bounds bounds, Transform? place = null)
    {
        if (renderer.Material is not { } material || !_frustum.Sees(Horizon.Bend(bounds, _eye)))
            return;
        var opacity = renderer.Opacity;
        var distance = Vector3.Distance(_eye, bounds.Center);
        var count = distance > renderer.FarthestView ? 0 : renderer.CountAt(distance);
        if (opacity <= 0 || count == 0)
            return;
        var instance = renderer is InstancedRenderer ? default : new Instance((place ?? renderer.Transform).ToWorld, renderer.FadedTint);
        Add(new Item(mesh, material, renderer, count, _count, opacity < 1 && !material.IsTransparent), instance, distance);
    }

    public void Add(in Drawing drawing)
    {
        var bounds = drawing.Mesh.Bounds.Transform(drawing.Place);
        if (_frustum.Sees(Horizon.Bend(bounds, _eye)))
        {
            Add(new Item(drawing.Mesh, drawing.Material, null, 1, _count, false), new Instance(drawing.Place, Color.White),
                Vector3.Distance(_eye, bounds.Center));
        }
    }

    public void Sort()
    {
        _keys.AsSpan(0, _count).Sort(_items.AsSpan(0, _count));
        for (var i = 0; i < _count; i++)
            _sorted[i] = _found[_items[i].Found];
    }

    private void Add(in Item item, in Instance instance, float distance)
    {
        if (_count == _items.Length)
            Grow();
        _items[_count] = item;
        _found[_count] = instance;
        _keys[_count++] = Key(item, distance);
    }

    private void Grow()
    {
        Array.Resize(ref _items, _count * 2);
        Array.Resize(ref _keys, _count * 2);
        Array.Resize(ref _found, _count * 2);
        Array.Resize(ref _sorted, _count * 2);
    }

    private static ulong Key(in Item item, float distance)
    {
        var queue = (ulong)Math.Clamp(item.IsFading ? Material.TransparentQueue : item.Material.Queue, 0, 0xffff) << 48;
        // The bits of a positive float grow with its value, so they can be sorted as a number.
        return item.IsBlended
            ? queue | (ulong)(uint.MaxValue - BitConverter.SingleToUInt32Bits(distance)) << 16
            : queue | (ulong)Math.Min(distance / NearnessStep, 15) << 44 | (ulong)(item.Material.InstanceId & 0xfffff) << 24 | (uint)(
                item.Mesh.Id & 0xffffff);
    }
}

/// <summary>A mesh that is drawn in this frame only.</summary>
internal readonly record struct Drawing(Mesh Mesh, Material Material, Matrix4x4 Place, int Layer);
