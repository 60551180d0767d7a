/*
 * Checks how assets and scenes are loaded by name, and how assets and templates are copied. A test
 * registers a factory with the Catalogue, asks for the name and passes frames until the handle is
 * done, since a first load is not finished within the call. Settings records its own hooks, so
 * that their order and the values they saw can be compared.
 */
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Assets;

public sealed class CatalogueTests : Stage
{
    [Fact]
    public void A_first_load_calls_back_in_a_later_frame_and_a_finished_one_at_once()
    {
        Catalogue.Add("Settings", () => new Settings { Speed = 3 });
        var calls = new List<object?>();
        AssetHandle? handle = null;
        // The load is requested while the object starts, which happens inside the first PassFrame.
        // That frame must end without a call; the second one delivers the result.
        new SceneObject("Loader").Add(new Witness
        {
            Reaction = what =>
            {
                if (what == "started")
                    (handle = Catalogue.Load("Settings")).WhenDone(done => calls.Add(done.Result));
            },
        });

        PassFrame();
        Assert.Empty(calls);
        PassFrame();
        // The handle is done by now, so this callback runs before WhenDone returns and adds the
        // second entry without another frame.
        handle!.WhenDone(done => calls.Add(done.Result));
        Assert.Equal([handle.Result, handle.Result], calls);
        Assert.Equal(["created 3", "enabled"], ((Settings)handle.Result!).Hooks);
    }

    [Fact]
    public void A_load_that_cannot_be_met_ends_with_its_reason()
    {
        // A missing name does not throw here. The reason waits in the handle's Error after a frame
        // has passed.
        var handle = Catalogue.Load("Missing");
        PassFrame();
        Assert.True(handle.IsDone);
        Assert.False(handle.Succeeded);
        Assert.Contains("\"Missing\"", handle.Error!.Message);
    }

    [Fact]
    public void A_scene_replaces_the_others_or_joins_them()
    {
        var passing = new SceneObject("Passing");
        var lasting = new SceneObject("Lasting");
        // Only the scene an object belongs to decides its fate below: the replacing load removes
        // Passing and spares what lies in Persistent.
        lasting.MoveTo(LoadedScenes.Persistent);
        Catalogue.Add("Farm", () => new Template(() => new SceneObject("Barn")));

        var farm = Catalogue.LoadScene("Farm", additive: true);
        PassFrame();
        Assert.True(passing.IsAlive());
        Assert.Same(farm.Result, LoadedScenes.Find("Barn")!.Scene);

        // Takes away the first barn, so that the single root found at the end comes from the
        // second load.
        Catalogue.UnloadScene((Scene)farm.Result!);
        Catalogue.LoadScene("Farm", additive: false);
        PassFrame();
        Assert.False(passing.IsAlive());
        Assert.True(lasting.IsAlive());
        Assert.Equal("Barn", Assert.Single(LoadedScenes.Active.Roots).Name);
    }

    [Fact]
    public void A_copied_asset_is_one_of_its_own()
    {
        var original = new Settings { Name = "Fast", Speed = 9 };
        var copy = (Settings)original.Copy();
        Assert.Equal(("Fast", 9), (copy.Name, copy.Speed));
        Assert.NotEqual(original.InstanceId, copy.InstanceId);
    }

    [Fact]
    public void An_object_made_by_a_template_can_be_made_again()
    {
        var template = new Template(() =>
        {
            var root = new SceneObject("Tree");
            root.Add<Witness>();
            return root;
        });
        // Instantiating a component copies the object it sits on and returns the copy's component,
        // here one that runs.
        var copy = template.Prototype.Get<Witness>()!.Instantiate();
        Assert.True(copy.IsRunning);
        Assert.NotSame(template.Prototype, copy.SceneObject);
    }

    private sealed class Settings : ConfiguredAsset
    {
        public int Speed;

        public List<string> Hooks { get; private set; } = [];

        /// <summary>
        /// "created 3" shows that this hook runs after the factory has set Speed; during
        /// construction the value would still be 0.
        /// </summary>
        protected override void OnCreated() => Hooks = ["created " + Speed];

        protected override void OnEnabled() => Hooks.Add("enabled");
    }
}
