/*
 * Drives VisualEffectService through messages on the hub and checks which effects run, rest in the
 * pool or vanish. The tests decide when a load ends: the faked asset service puts the callbacks of
 * a request into _loads, and a test calls Arrive or Fail later. Pass moves the time on by
 * thirtieths of a second. The service has room for two effects, so a third request forces it to
 * drop one.
 */
namespace Pallmere.Game.Tests;

public class VisualEffectTests : UiStage
{
    /// <summary>
    /// The particles sit on a child while the view is on the parent. A playing copy adds 3 to
    /// Particles and ends after 1.5 seconds, which is 45 frames of Pass.
    /// </summary>
    private static readonly Template Puff = new(() =>
    {
        var puff = new SceneObject("Puff");
        new SceneObject("Dust", puff).Add(new ParticleSystem { Emission = new() { Burst = 3, Lifetime = (1.5f, 1.5f) } });
        return puff.Add<VisualEffectView>().SceneObject;
    });

    private readonly List<(Action<Template?> Arrive, Action Fail)> _loads = [];
    private readonly VisualEffectService _service;

    public VisualEffectTests()
    {
        var assets = Answers.Of<IAssetService>(("LoadAssetReference", Load));
        _service = new VisualEffectService { MessageHub = Hub, TickProvider = Ticks, AssetService = assets, VisualEffectCapacity = 2 };
        _service.Start();

        // The casts rely on the order of the arguments of LoadAssetReference: 1 is the callback
        // for success and 4 the one for failure. If that order changes, they fail at run time.
        object? Load(object?[] arguments)
        {
            _loads.Add(((Action<Template?>)arguments[1]!, (Action)arguments[4]!));
            return null;
        }
    }

    private static List<VisualEffectView> Views => LoadedScenes.FindAll<VisualEffectView>();

    private static int Particles => LoadedScenes.FindAll<ParticleSystem>().Sum(system => system.ParticleCount);

    [Fact]
    public void A_finished_effect_serves_the_next_request_for_its_template_without_loading()
    {
        // Show passes one frame itself, so 40 more make 41 / 30 = 1.37 seconds and the particles
        // still live. Another 15 make 1.87 seconds, which is past their end.
        Show(Effect("a").At(default));
        Pass(40);
        Assert.Equal((1, 3), (_service.RunningEffectsCount, Particles));
        Pass(15);
        Assert.Equal((0, 1), (_service.RunningEffectsCount, _service.PooledEffectsCount));

        // Show would call the newest callback in _loads again, but here the pool has to answer
        // without a load, so the request is published directly.
        Hub.Publish(Effect("a").At(Vector3.One));
        Pass(2);
        Assert.Equal((1, 3, Vector3.One), (_loads.Count, Particles, Assert.Single(Views).Transform.Position));
    }

    [Theory]
    [InlineData("is evicted", 2)]
    [InlineData("is cleared with all", 0)]
    [InlineData("fails", 0)]
    [InlineData("is missing", 0)]
    public void An_effect_leaves_nothing_behind_when_its_load(string fate, int left)
    {
        Hub.Publish(Effect("a").At(default));
        // With room for two, the request for c pushes out a while a is still loading. Its callback
        // then comes too late to show anything, and b and c are the two that are left.
        if (fate == "is evicted")
            Array.ForEach(["b", "c"], name => Hub.Publish(Effect(name).At(default)));
        if (fate == "is cleared with all")
            _service.ClearAllVisualEffects();

        if (fate == "fails")
            _loads[0].Fail();
        else
            _loads[0].Arrive(fate == "is missing" ? null : Puff);

        Assert.Equal((0, left), (Views.Count, _service.EffectsCount));
    }

    [Fact]
    public void Room_is_made_in_the_pool_first_and_an_effect_cleared_while_loading_never_plays()
    {
        var first = Effect("a");
        var second = Effect("b");
        Show(first.At(Vector3.UnitX));
        Hub.Publish(second.At(default));
        _service.ClearVisualEffect(second);
        _loads[1].Arrive(Puff);
        Pass(2);
        Assert.Equal((1, 1, 3), (_service.RunningEffectsCount, _service.PooledEffectsCount, Particles));

        // One effect runs and one rests in the pool, so the service is full. Two views at these
        // places prove that the resting one made way.
        Show(Effect("c").At(Vector3.UnitY));
        Assert.Equal([Vector3.UnitX, Vector3.UnitY], Views.Select(view => view.Transform.Position));
    }

    [Theory]
    [InlineData(true, false, 7)]
    [InlineData(false, false, 3)]
    [InlineData(true, true, 3)]
    public void An_effect_follows_its_reference_if_it_should_and_falls_back_to_where_that_was(bool follows, bool isDestroyed, float x)
    {
        var cart = new SceneObject { Transform = { Position = Vector3.UnitX, Rotation = Rotation.Euler(0, 90, 0), LocalScale = new(2) } };
        // The cart doubles the offset of 1 along z and turns it towards x, which gives 1 + 2 = 3,
        // and 5 + 2 = 7 once the cart has moved. The scale becomes 3 * 2 = 6.
        Show(new VisualEffectDefinition { ParticleEffectPrefab = new(), Position = Vector3.UnitZ, Scale = 3,
            FollowParent = follows }.On(cart.Transform));

        // No frame passes between the move and the destruction, so the effect has not seen the
        // cart at 5 and stays at 3.
        cart.Transform.Position = new Vector3(5, 0, 0);
        if (isDestroyed)
            cart.DestroyNow();
        Pass(1);

        Assert.Equal(x, Views[0].Transform.Position.X, 0.001);
        Assert.Equal(new Vector3(6), Views[0].Transform.LocalScale);
    }

    [Theory]
    [InlineData(10, "Arm/Hand", "Hand")]
    [InlineData(10, "Tail", "Model")]
    [InlineData(-10, "Hand", null)]
    public void An_animation_event_asks_for_its_effect_at_the_named_bone_but_only_in_sight(float ahead, string bone, string? reference)
    {
        new SceneObject().Add<Camera>();
        // The camera looks along z from the origin, so a model at 10 is in sight and one at -10 is
        // behind it. A bone that doesn't exist, such as Tail, gives the model itself.
        var model = new SceneObject("Model") { Transform = { Position = new(0, 0, ahead) } };
        var trigger = model.Add<VisualEffectTrigger>();
        new SceneObject("Hand", new SceneObject("Arm", model)).Add(new MeshRenderer
        {
            Mesh = new MeshBuilder().Box(default, Vector3.One, default).Build(),
        });
        string? asked = null;
        Hub.Subscribe<VisualEffectEvent>(request => asked = request.ReferenceTransform!.SceneObject.Name);

        trigger.NewEvent(new AnimationEvent(0, bone, Effect("a")));

        Assert.Equal(reference, asked);
    }

    private static VisualEffectDefinition Effect(string template) => new()
    {
        ParticleEffectPrefab = new AssetReference { GUID = template },
    };

    /// <summary>
    /// The request must start a new load, because the newest entry of _loads is the one that is
    /// completed.
    /// </summary>
    private void Show(VisualEffectEvent request)
    {
        Hub.Publish(request);
        _loads[^1].Arrive(Puff);
        Pass(1);
    }

    private void Pass(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Ticks.Tick(1 / 30f);
            Frame.Step();
        }
    }
}
