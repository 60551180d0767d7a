namespace Pallmere.Engine.Rendering;

/// <summary>What one camera draws, sorted so that equal meshes with equal materials stand side by side.</summary>
internal sealed class DrawList
{
    private Item[] _items = new Item[256];
    private ulong[] _keys = new ulong[256];
    private Instance[] _instances = new Instance[256];
    private int _count;

    public readonly record struct Item(Mesh Mesh, Material Material, MeshRenderer Renderer);

    public ReadOnlySpan<Item> Items => _items.AsSpan(0, _count);

    public ReadOnlySpan<Instance> Instances => _instances.AsSpan(0, _count);

    public void Fill(Camera camera, List<MeshRenderer> renderers)
    {
        Array.Clear(_items, 0, _count);
        _count = 0;
        var frustum = new Frustum(camera.ViewProjection);
        var eye = camera.Transform.Position;
        foreach (var renderer in renderers)
        {
            if (renderer is not { Mesh: { } mesh, Material: { } material })
                continue;
            if (!Layers.Contains(camera.CullingMask, renderer.SceneObject.Layer))
                continue;
            var bounds = renderer.Bounds;
            if (frustum.Sees(bounds))
                Add(new Item(mesh, material, renderer), Vector3.Distance(eye, bounds.Center));
        }

        _keys.AsSpan(0, _count).Sort(_items.AsSpan(0, _count));
        for (var i = 0; i < _count; i++)
            _instances[i] = new Instance(_items[i].Renderer.Transform.ToWorld, _items[i].Renderer.Tint);
    }

    private void Add(Item item, float distance)
    {
        if (_count == _items.Length)
        {
            Array.Resize(ref _items, _count * 2);
            Array.Resize(ref _keys, _count * 2);
            Array.Resize(ref _instances, _count * 2);
        }

        _items[_count] = item;
        _keys[_count++] = Key(item, distance);
    }

    private static ulong Key(in Item item, float distance)
    {
        var queue = (ulong)Math.Clamp(item.Material.Queue, 0, 0xffff) << 48;
        // A positive float's bits grow with it.
        return item.Material.IsTransparent
            ? queue | (ulong)(uint.MaxValue - BitConverter.SingleToUInt32Bits(distance)) << 16
            : queue | (ulong)(item.Material.Id & 0xffffff) << 24 | (uint)(item.Mesh.Id & 0xffffff);
    }
}
