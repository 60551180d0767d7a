namespace Pallmere.Game.Tests;

public sealed class ShadowTests : WorldStage
{
    [Theory]
    // For a camera that looks straight down with 60 degrees, the distance is 10 / cos 30.
    [InlineData(90, 60, 10, 11.547f)]
    // Here the upper edge of the picture shows the horizon.
    [InlineData(20, 60, 10, 15)]
    // The distance is at most twice that to the target.
    [InlineData(36, 60, 10, 20)]
    public void Shadows_reach_to_the_upper_edge_of_the_picture(float pitch, float fieldOfView, float distance, float expected)
    {
        var eye = Camera.Camera;
        eye.FieldOfView = fieldOfView;
        eye.Transform.Rotation = Rotation.Euler(pitch, 0, 0);
        eye.Transform.Position = Camera.BuildModeCursor - eye.Transform.Forward * distance;
        var adjuster = eye.SceneObject.Add(new ShadowDistanceAdjuster { GameCamera = Camera });
        Assert.Equal(expected, adjuster.CalculateShadowDistance(), 0.01f);
    }

    [Fact]
    public void Shadow_maps_grow_in_powers_of_two()
    {
        Assert.Equal(2048, ShadowUtil.GetBestFittingShadowMap(1500));
        Assert.Equal(2048, ShadowUtil.GetBestFittingShadowMap(3000));
        Assert.Equal(0, ShadowUtil.GetShadowMapSize());
        var sun = new SceneObject("Sun").Add(new Light { ShadowMapSize = 1000 });
        Assert.Equal(1024, ShadowUtil.GetShadowMapSize());
        sun.Shadows = LightShadows.None;
        Assert.Equal(0, ShadowUtil.GetShadowMapSize());
        Assert.Equal(0.25f, ShadowUtil.GetShadowQualityMultiplier(ShadowResolution.Medium));
    }
}
