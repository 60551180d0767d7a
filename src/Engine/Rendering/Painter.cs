/*
 * Turns runs of matching items into instanced draw calls. Begin stores the view and uploads the
 * list's instances, then Draw runs once for each pass with the same list, and Close frees the
 * buffer. Within a pass, the current program, material and item values are remembered, so that Use
 * only changes what differs from the previous run. Values that were applied stay in the program
 * until Withdraw takes them back, which happens before each change and at the end of the pass.
 */
using Silk.NET.OpenGL;

namespace Pallmere.Engine.Rendering;

/// <summary>Draws a sorted list with as few changes of state as its order allows.</summary>
internal sealed class Painter
{
    // Without a graphics card, other cores colour what has been handed over while this one prepares more.
    private const int VerticesPerPortion = 60_000;

    private GpuObject? _instances;
    private ShaderProgram? _program;
    private Material? _material;
    private ShaderValues? _values;
    private View _view;
    /// <summary>
    /// Counts on across passes and frames until the next flush.
    /// </summary>
    private int _verticesInPortion;

    /// <summary>What all shaders know about the camera.</summary>
    public readonly record struct View(Matrix4x4 ViewProjection, Vector3 Eye, Vector2 Size, Light? Light, ShadowMap? Shadows);

    public void Begin(in View view, DrawList list)
    {
        _view = view;
        if (_instances is not { IsValid: true })
            _instances = new GpuObject(GpuKind.Buffer);
        // Replaces the whole content. An item's index in the list is also the index of its
        // instance here, so Draw must get the list that was uploaded.
        Gpu.GL.BindBuffer(BufferTargetARB.ArrayBuffer, _instances.Name);
        Gpu.GL.BufferData(BufferTargetARB.ArrayBuffer, list.Instances, BufferUsageARB.StreamDraw);
    }

    public void Draw(DrawList list, Pass pass, int fromQueue = 0, int toQueue = int.MaxValue)
    {
        // Other code may have drawn since the last pass and changed the program.
        _program = null;
        var items = list.Items;
        for (int first = 0, end; first < items.Length; first = end)
        {
            ref readonly var item = ref items[first];
            // Joins followers as long as they match the first item of the run. If items 0 to 2
            // match and 3 doesn't, the run is 0 to 2 and the next one starts at 3.
            for (end = first + 1; end < items.Length && items[end].CanJoin(item);)
                end++;
            // A fading item counts as transparent whatever its material's queue is. The range
            // includes fromQueue but not toQueue, so passes that share a limit don't draw an item
            // twice.
            var queue = item.IsFading ? Material.TransparentQueue : item.Material.Queue;
            if (queue >= fromQueue && queue < toQueue && Belongs(item, pass))
                Draw(item, pass, first, end - first);
        }

        // Use only withdraws values when something changes, so those of the last run are still
        // applied here.
        Withdraw();
        GlState.Reset();
    }

    public void Close()
    {
        _instances?.Dispose();
        _instances = null;
    }

    /// <summary>
    /// Blended items neither cast shadows nor get outlines. An outline needs bit 2 in the stencil
    /// mask: 3 has it, 1 doesn't.
    /// </summary>
    private static bool Belongs(in DrawList.Item item, Pass pass) => pass switch
    {
        Pass.Depth => item is { IsBlended: false, Renderer.CastsShadows: true },
        Pass.Outline => !item.IsBlended && (item.Material.Values.GetInt(Material.StencilMaskProperty) & Material.OutlineStencil) != 0,
        _ => true,
    };

    private void Draw(in DrawList.Item item, Pass pass, int first, int count)
    {
        Use(item, pass);
        // Set for each run, even where Use returns early, because the tint belongs to the item and
        // not to its material.
        _program!.Set(Names.SharedTint, item.Many?.FadedTint ?? Color.White);
        var mesh = pass == Pass.Depth ? item.Mesh.Silhouette : item.Mesh;
        // The vertex array must be bound before the instances, because it stores the attribute
        // pointers that BindInstances sets.
        mesh.Bind();
        // An item with its own buffer starts at its beginning; the others start at their place in
        // the shared buffer.
        BindInstances(item.Many?.Buffer ?? _instances!.Name, item.Many == null ? first : 0);
        // From here on, this counts instances instead of items.
        count *= item.Count;
        FrameStatistics.Current.Batches++;
        FrameStatistics.Current.ShadowCasters += pass == Pass.Depth ? count : 0;
        GlState.SetCulling(!item.Material.IsTwoSided);
        if (pass == Pass.Color)
            DrawColor(item, count);
        else
            DrawInstances(mesh, count);
    }

    private void DrawColor(in DrawList.Item item, int count)
    {
        GlState.SetStencil(item.Material);
        if (item.IsFading)
        {
            // The depth is drawn first, so that a half-transparent object hides its own back.
            GlState.SetWriting(color: false, depth: true);
            DrawInstances(item.Mesh, count);
        }

        GlState.SetBlending(item.IsBlended);
        // Blended surfaces leave the depth alone, so they don't hide what is drawn after them.
        GlState.SetWriting(color: true, depth: !item.IsBlended);
        DrawInstances(item.Mesh, count);
    }

    private unsafe void DrawInstances(Mesh mesh, int count)
    {
        // The null is an offset into the index buffer of the bound vertex array, so the mesh must
        // be bound.
        Gpu.GL.DrawElementsInstanced(PrimitiveType.Triangles, (uint)mesh.Indices.Length, DrawElementsType.UnsignedInt, null, (uint)count);
        FrameStatistics.Current.DrawCalls++;
        FrameStatistics.Current.Vertices += mesh.Vertices.Length * count;
        FrameStatistics.Current.Triangles += mesh.Indices.Length / 3 * count;
        _verticesInPortion += mesh.Vertices.Length * count;
        // With 24,000 vertices in each call, the third call reaches 72,000 and flushes.
        if (!Gpu.IsSoftware || _verticesInPortion < VerticesPerPortion)
            return;
        Gpu.GL.Flush();
        _verticesInPortion = 0;
    }

    private static unsafe void BindInstances(uint buffer, int first)
    {
        var gl = Gpu.GL;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        for (var i = 0u; i < 4; i++)
        {
            // The draw call has no parameter for a first instance, so the pointers are shifted
            // instead. An instance takes 64 bytes: for first = 2, row 1 starts at 2 * 64 + 16 =
            // 144.
            var start = first * sizeof(Instance) + i * sizeof(Vector4);
            gl.VertexAttribPointer(VertexSlot.Instance + i, 4, VertexAttribPointerType.Float, false, (uint)sizeof(Instance), (void*)start);
            gl.EnableVertexAttribArray(VertexSlot.Instance + i);
            // Moves on once for each instance rather than for each vertex.
            gl.VertexAttribDivisor(VertexSlot.Instance + i, 1);
        }
    }

    private void Use(in DrawList.Item item, Pass pass)
    {
        var program = item.Material.ProgramFor(pass);
        if (program == _program && item.Material == _material && item.Values == _values)
            return;
        // Must come before Start, which replaces the program that the old values were applied to.
        Withdraw();
        if (program != _program)
            Start(program);
        // From general to specific, so that an item's own values are applied last.
        ShaderGlobals.Values.Apply(program);
        _material = item.Material;
        _values = item.Values;
        _material.Values.Apply(program);
        _values?.Apply(program);
    }

    /// <summary>
    /// Sets what stays the same for a whole pass. Programs keep these values, so a change of
    /// material alone doesn't need them again.
    /// </summary>
    private void Start(ShaderProgram program)
    {
        _program = program;
        program.Use();
        program.Set(Names.ViewProjection, _view.ViewProjection);
        // A matrix that can't be inverted gives all zeros.
        program.Set(Names.ScreenToWorld, Matrix4x4.Invert(_view.ViewProjection, out var back) ? back : default);
        program.Set(Names.CameraPosition, _view.Eye);
        program.Set(Names.ViewSize, new Vector4(_view.Size, 1 / _view.Size.X, 1 / _view.Size.Y));
        // Starts again every hour, since a growing float would lose its fine steps: 3601.5 becomes
        // 1.5.
        program.Set(Names.Time, (float)(Time.Now % 3600));
        Lighting.Apply(program, _view.Light);
        Horizon.Apply(program);
        if (_view.Shadows == null)
            ShadowMap.ApplyNone(program);
        else
            _view.Shadows.Apply(program);
    }

    private void Withdraw()
    {
        if (_program == null)
            return;
        _material!.Values.Withdraw(_program);
        _values?.Withdraw(_program);
    }

    private static class Names
    {
        public static readonly ShaderProperty ViewProjection = "ViewProjection";
        public static readonly ShaderProperty ScreenToWorld = "ScreenToWorld";
        public static readonly ShaderProperty CameraPosition = "CameraPosition";
        public static readonly ShaderProperty ViewSize = "ViewSize";
        public static readonly ShaderProperty SharedTint = "SharedTint";
        public static readonly ShaderProperty Time = "Time";
    }
}
