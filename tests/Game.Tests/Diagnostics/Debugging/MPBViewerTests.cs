/*
 * Checks that a shader value set through MPBViewer arrives at the renderer beside the values
 * already there.
 */
namespace Pallmere.Game.Tests;

public sealed class MPBViewerTests : ServiceStage
{
    [Fact]
    public void A_changed_value_reaches_the_renderer_and_leaves_its_other_values_alone()
    {
        var barn = new SceneObject("Barn");
        var renderer = barn.Add(new MeshRenderer { Material = new Material(), Values = new ShaderValues().Set("_Wear", 0.25f) });
        var viewer = barn.Add(new MPBViewer { AutoRefresh = true, AutoRefreshFreq = 1 });
        // Lets the viewer run for some frames first, so the value is set while it is already
        // refreshing itself.
        Frame.Step();
        Frame.Step();
        Frame.Step();

        viewer.SetValue("_Glow", 0.5f);

        Assert.Equal((0.25f, 0.5f), (renderer.Values!.GetFloat("_Wear"), renderer.Values.GetFloat("_Glow")));
    }
}
