/*
 * Checks how the selection service swaps a renderer's material for a styled one and gives the
 * original back. The constructor supplies a shader through the asset stage's catalogue, starts the
 * service and lets two frames pass. Each test then builds boxes with Add and changes their style
 * with Select, which calls UpdateMaterials. Results are read from the renderer, the service's
 * cache of shared materials, or the bounds it reports.
 */
using Pallmere.Shared.Selection;
using Pallmere.Shared.Tests.Assets;
using Shared.Utils;

namespace Pallmere.Shared.Tests.Selection;

public sealed class SelectionMaterialTests : AssetStage
{
    private readonly Material _wood = new() { Name = "Wood" };
    private readonly SelectionMaterialService _service;

    public SelectionMaterialTests()
    {
        Catalogue.Add("shader", static () => new Shader("Lit"));
        _service = new SelectionMaterialService { AssetService = Service, DefaultPoolShader = new ShaderAssetReference { GUID = "shader" } };
        _service.Start();
        PassFrames(2);
    }

    [Fact]
    public void Equal_looks_share_a_material_until_the_last_one_goes()
    {
        var first = Add(_wood);
        var second = Add(_wood);
        Select(first, SelectionStyle.Selected);
        Select(second, SelectionStyle.Selected);
        Assert.Same(first.Renderer.Material, second.Renderer.Material);
        Assert.NotSame(_wood, first.Renderer.Material);
        // Same source material and same style lead to one cache entry, counted once per renderer:
        // two boxes, count 2.
        Assert.Equal(2, Assert.Single(_service.InstancedDataCache).Value.ReferenceCount);

        // Style None returns the box's own material and gives up one reference; the entry stays
        // for the second box and vanishes with it.
        Select(first, SelectionStyle.None);
        Assert.Same(_wood, first.Renderer.Material);
        Assert.Single(_service.InstancedDataCache);
        Select(second, SelectionStyle.None);
        Assert.Empty(_service.InstancedDataCache);
    }

    /// <summary>
    /// Only an opaque queue with Replace on depth failure is moved: 2000 becomes 2490, behind other
    /// opaque objects but still before the transparent ones at 3000. With Keep, or already at 3000,
    /// the queue stays as it was.
    /// </summary>
    [Theory]
    [InlineData(2000, StencilOperation.Replace, 2490)]
    [InlineData(2000, StencilOperation.Keep, 2000)]
    [InlineData(3000, StencilOperation.Replace, 3000)]
    public void A_look_that_shines_through_walls_is_drawn_late(int queue, StencilOperation operation, int expected)
    {
        _wood.Queue = queue;
        var box = Add(_wood);
        Select(box, SelectionStyle.Dimmed, operation);
        var material = box.Renderer.Material!;
        Assert.Equal((expected, 1), (material.Queue, material.Values.GetInt(GlobalShaderUtils.StencilMaskPropId)));
        Assert.Equal((int)operation, material.Values.GetInt(GlobalShaderUtils.StencilZFailPropId));
    }

    [Fact]
    public void A_used_material_rests_for_a_frame_before_it_serves_again()
    {
        var box = Add(_wood);
        Select(box, SelectionStyle.Selected);
        var used = box.Renderer.Material;
        // Changing style frees the first material, but it must not be handed out in the same
        // frame. After one more frame the pool gives back the very same instance.
        Select(box, SelectionStyle.Dimmed);
        Assert.NotSame(used, box.Renderer.Material);
        PassFrames();
        Select(box, SelectionStyle.Selected);
        Assert.Same(used, box.Renderer.Material);
    }

    [Fact]
    public void The_bounds_of_a_style_hold_all_that_wears_it()
    {
        Select(Add(_wood, 0), SelectionStyle.Selected);
        Select(Add(_wood, 10), SelectionStyle.Selected);
        Select(Add(_wood, 50), SelectionStyle.Dimmed);
        // Unit boxes centred 10 apart span 10 + 1 = 11. With the dimmed box at 50 included, the
        // span is 50 + 1 = 51.
        Assert.Equal(new Vector3(11, 1, 1), _service.GetSelectionBounds(SelectionStyle.Selected).Size);
        Assert.Equal(51, _service.GetSelectionBounds(SelectionStyle.Selected | SelectionStyle.Dimmed).Size.X);
    }

    [Fact]
    public void Stopping_gives_everything_its_own_look_back()
    {
        var box = Add(_wood);
        Select(box, SelectionStyle.Selected);
        _service.Stop();
        Assert.Same(_wood, box.Renderer.Material);
        // Once stopped, the service ignores the request, so the box keeps its own material.
        Select(box, SelectionStyle.Selected);
        Assert.Same(_wood, box.Renderer.Material);
    }

    /// <summary>
    /// Returns the renderer for reading its material and the wrapper under which the service knows
    /// it. The same wrapper has to be passed for later style changes of that box.
    /// </summary>
    private static (Renderer Renderer, ISelectionMaterialRenderer Wrapper) Add(Material material, float x = 0)
    {
        var renderer = new SceneObject("Box") { Transform = { Position = new Vector3(x, 0, 0) } }.Add(new MeshRenderer
        {
            Mesh = new MeshBuilder().Box(default, Vector3.One, Color.White).Build(), Material = material,
        });
        return (renderer, new SelectionMaterialRendererWrapper(renderer));
    }

    private void Select(
        (Renderer Renderer, ISelectionMaterialRenderer Wrapper) box, SelectionStyle style, StencilOperation operation = StencilOperation.Keep) =>
        _service.UpdateMaterials(box.Wrapper, style, operation);
}
