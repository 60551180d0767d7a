/*
 * Checks the static switches that turn a component type or a camera layer on and off. The test
 * object's lamp serves as both light and camera holder. What was switched off is remembered
 * statically, so Dispose has to clear it between tests.
 */
using Shared.Utils;

namespace Pallmere.Shared.Tests.Rendering;

public sealed class GraphicsSwitchTests : IDisposable
{
    private readonly SceneObject _lamp = new("Lamp");

    public void Dispose()
    {
        // The memory of switched-off components is static and would otherwise still refer to the
        // destroyed lamp in the next test.
        GFXCheatsUtils.ClearDisabledComponents();
        _lamp.DestroyNow();
    }

    [Fact]
    public void What_was_switched_off_comes_back_unless_a_second_switching_off_forgot_it()
    {
        _lamp.Add<Light>();
        GFXCheatsUtils.EnableComponents<Light>(false);
        Assert.Equal((false, false), (_lamp.IsActive, GFXCheatsUtils.AreComponentsEnabled<Light>()));
        GFXCheatsUtils.EnableComponents<Light>(true);
        Assert.Equal((true, true), (_lamp.IsActive, GFXCheatsUtils.AreComponentsEnabled<Light>()));

        // The second call finds no active light and replaces the remembered list with an empty
        // one, so switching on again revives nothing.
        GFXCheatsUtils.EnableComponents<Light>(false);
        GFXCheatsUtils.EnableComponents<Light>(false);
        Assert.True(GFXCheatsUtils.AreComponentsEnabled<Light>());
        GFXCheatsUtils.EnableComponents<Light>(true);
        Assert.False(_lamp.IsActive);
    }

    [Fact]
    public void The_highest_layer_can_be_switched_for_a_camera_and_a_missing_camera_is_left_alone()
    {
        var camera = _lamp.Add(new Camera { CullingMask = 1 });
        GFXCheatsUtils.SetLayerEnabledInCamera(camera, 31, true);
        // Mask 1 plus bit 31 gives 0x80000001, which only fits an unsigned mask.
        Assert.Equal((0x80000001, true), (camera.CullingMask, GFXCheatsUtils.IsLayerEnabledInCamera(camera, 31)));
        GFXCheatsUtils.SetLayerEnabledInCamera(null, 31, true);
        Assert.False(GFXCheatsUtils.IsLayerEnabledInCamera(null, 31));
    }
}
