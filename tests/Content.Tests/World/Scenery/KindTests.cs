using Pallmere.Engine.Colliders;

namespace Pallmere.Content.Tests;

public class KindTests
{
    [Fact]
    public void A_building_that_was_hidden_while_its_model_took_shape_can_still_be_pointed_at()
    {
        using var isReady = new ManualResetEventSlim();
        var building = Kinds.Building("Slow shed", () =>
        {
            isReady.Wait();
            return new Sculptor().Box(new Vector3(0, 1, 0), new Vector3(2));
        });
        Frame.Step();
        building.ActiveSelf = false;
        isReady.Set();
        building.ActiveSelf = true;
        var hits = new RayHit[1];
        for (var i = 0; i < 1000 && Look() == 0; i++)
        {
            Thread.Sleep(5);
            Frame.Step();
        }

        Assert.Equal(1, Look());
        Assert.Equal(4, hits[0].Distance, 1e-3f);
        building.DestroyNow();

        int Look() => Casts.Ray(new Ray(new Vector3(0, 1, -5), Vector3.UnitZ), 10, Layers.MaskOf(building.Layer), hits);
    }
}
