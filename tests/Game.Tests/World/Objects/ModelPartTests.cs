/*
 * Checks view components and nodes on small models built in code. Most tests call a component
 * directly, step frames where an animation or a movement needs time, and read the animator, the
 * active objects or the rotation. The tests that load assets go through HoldLoads, which keeps
 * each request until the test delivers the asset, so the time before and after loading can be
 * looked at separately.
 */
namespace Pallmere.Game.Tests;

/// <summary>Tests components that a model can have, although none of the shipped models uses them.</summary>
public sealed class ModelPartTests : ObjectStage
{
    [Fact]
    public void The_keeper_of_a_service_building_serves_while_its_screen_is_open()
    {
        var subject = Spawn(NewProbe("root"));
        var keeper = new SceneObject("Keeper").Add(new Animator { States = [new() { Name = "Rest" }] });
        // Each list holds a single variation, which makes the random choice certain: 3 at rest and
        // 7 while serving.
        var view = keeper.SceneObject.Add(new ServiceBuildingView
        {
            NpcBuildingView = keeper.SceneObject.Add(new NpcBuildingView { NPC = Key.Chicken, NpcAnimator = keeper }),
            IdleAnimationVariations = [3], InteractionIdleAnimationVariations = [7],
        });
        var building = subject.SceneObject.Add(
            new ServiceBuildingComponent { WorldObject = subject, ServiceBuildingWindow = UiViewTypes.Get("Counter") });
        building.PrepareView(view);
        Frame.Step();
        Assert.Equal((1, 3), Doing());
        building.OpenBuildingScreen();
        Assert.Equal((2, 7), Doing());
        building.CloseBuildingScreen();
        // Reads both animator values afresh at each call, so the same helper serves before, during
        // and after the visit.
        Assert.Equal((1, 3), Doing());

        (int, int) Doing() => (keeper.GetInteger(Animator.HashOf("Activity")), keeper.GetInteger(Animator.HashOf("Variant")));
    }

    /// <summary>
    /// The impostor takes its width of 4 from the Barn that the rules name. The Silo is no impostor
    /// and keeps the 0 it has in this setup.
    /// </summary>
    [Theory]
    [InlineData(Key.Silo, 0)]
    [InlineData(Key.ImpostorBuilding, 4)]
    public void An_impostor_covers_the_cells_of_what_it_imitates(Key type, int width)
    {
        // The second argument is the out parameter of TryGetValue. The comparison is there only to
        // fit the assignment into the expression, so the result depends on the key alone.
        ZoneKeyLookUp.ArchetypeCache = Answers.Of<IGenericLookUpCache<Key, ZoneArchetype>>(
            ("TryGetValue", static args => (args[1] = ZoneArchetype.ImpostorTreasure) != null && args[0] is Key.ImpostorBuilding));
        RulesSay(("Stage.ImpostorInfo.GetImitatedType", static _ => Key.Barn));
        var subject = WorldObjectBuilder.Build(type, _ => NewProbe("root")).Get<WorldObjectComponent>()!;

        Assert.Equal(width, subject.GetFootprint(Services.OfType<InfoService>().Last()).GridSizeX);
    }

    [Fact]
    public void A_speech_bubble_can_be_pointed_at_by_its_good_and_closes_again()
    {
        var references = new UiReferenceService { MessageHub = Hub };
        references.Start();
        Services.Add(references);
        // The bubble starts switched off, so that its being active later is the work of
        // ShowProductionBubble.
        var bubble = new SceneObject("Bubble", null, new Rectangle()) { ActiveSelf = false };
        var close = Animator.HashOf("Close");
        var node = new SpeechBubbleStateChart
        {
            ProductionBubble = bubble, BubbleAnimator = new SceneObject("Speech").Add(new Animator { States = [new() { Name = "Rest" }] }),
            ImageProducedGood = new ZoneTypeImage(),
            UiReferenceComponent = bubble.Add(new UiDynamicReferenceComponent { UiReferenceService = references }),
        };

        node.ShowProductionBubble(Key.Wheat);
        Assert.Equal((true, false, Key.Wheat), (bubble.ActiveSelf, node.BubbleAnimator.GetBool(close), node.ImageProducedGood.ZoneType));
        // The good alone is the key, with no entity and no second key. This is how a highlight can
        // find the bubble.
        Assert.Same(bubble, references.GetUiReference(new UiReferenceKey(Key.Wheat, EntityReference.Invalid, Key.None)));
        node.HideProductionBubble();
        // Hiding does two things: it switches the bubble off and sets the flag that lets the
        // animator close.
        Assert.Equal((false, true), (bubble.ActiveSelf, node.BubbleAnimator.GetBool(close)));
    }

    [Fact]
    public void A_shelter_opens_its_door_and_keeps_its_close_up_for_later()
    {
        var model = new SceneObject("Shelter");
        var closeUp = new SceneObject("Close-up").Add<VirtualCamera>();
        var door = model.Add(new Animator
        {
            States = [new() { Name = "Shut" }, new() { Name = "Open", Trigger = "OpenDoor", Clip = new() { Length = 1 } }],
        });
        var shelter = model.Add(new AnimalBuildingView { BuyingCamera = closeUp, BuildingAnimator = door });
        shelter.ReadyForPurchaseAnimation();
        Pass(0.1);
        // The door moves on to Open, but the camera for the close-up must not come on yet.
        Assert.Equal(("Open", false), (door.Current!.Name, closeUp.SceneObject.ActiveSelf));
    }

    [Fact]
    public void A_site_shows_the_props_of_one_state_at_a_time()
    {
        SceneObject[] props = [new("Repair"), new("Ready"), new("Icon")];
        var site = new SceneObject("Site")
            .Add(new RepairableSiteView { RepairProps = props[0], ReadyProps = props[1], StateIcon = props[2] });
        Frame.Step();
        // Select runs one state at a time, so the props are read right after each call and before
        // the next one changes them. The broken state shows none of the three.
        Assert.Equal(
            ["", "Repair", "Ready Icon"], new[] { site.SetBrokenState, site.SetRepairingState, site.SetInaugurateState }.Select(Shown));

        string Shown(Action enter)
        {
            enter();
            return string.Join(' ', props.Where(static prop => prop.ActiveSelf).Select(static prop => prop.Name));
        }
    }

    [Fact]
    public void Wings_turn_about_their_own_axle()
    {
        var wings = new SceneObject("Wings").Add<MillWingsRotate>().Transform;
        // A quarter turn takes the axle off the world's x axis. Wings that turned about a world
        // axis would then move it and fail the first check.
        wings.LocalRotation = Rotation.Euler(0, 90, 0);
        var axle = wings.Right;
        var tip = wings.Up;
        Pass(3);
        Assert.Equal(0, VectorMaths.Angle(axle, wings.Right), 0.5f);
        // Three seconds give about 30 degrees, which is 10 degrees a second. The 2 degrees of
        // tolerance leave room for the frame steps.
        Assert.Equal(30, VectorMaths.Angle(tip, wings.Up), 2f);
    }

    [Fact]
    public void An_effect_plays_as_long_as_its_child_and_is_loaded_once()
    {
        var child = NewProbe("child");
        var pause = NewProbe("pause");
        var loads = HoldLoads<Template>();
        var node = new LoadParticleSystemStateChart { ParticleAssetPrefab = new() { GUID = "Smoke" }, LoadedStateChart = child };
        // The pause after the effect keeps the repeat from starting it again at once, so the test
        // can see the smoke stopped.
        var subject = Spawn(new RepeatStateChart { Child = new TwoStepStateChart { Step1 = node, Step2 = pause } });
        Assert.False(child.IsActive);
        // Delivering the template is what lets the child start. Until then the node waits.
        loads.Single()(new Template(static () => new SceneObject("Smoke").Add<ParticleSystem>().SceneObject));

        var smoke = subject.SceneObject.GetInChildren<ParticleSystem>()!;
        child.End(isSuccess: true);
        Assert.False(smoke.IsRunning);
        pause.End(isSuccess: true);
        // The second round plays the same effect again without a new request, so the count of
        // loads stays at 1.
        Assert.Equal((true, true, 1), (child.IsActive, smoke.IsRunning, loads.Count));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_wait_for_a_fixed_view_ends_also_if_it_is_missing(bool exists)
    {
        var loads = HoldLoads<MillWingsRotate>();
        var ends = 0;
        var reference = Spawn(NewProbe("root")).SceneObject.Add(new ViewReferenceComponent { Prefab = new() { GUID = "Wings" } });
        // Without a pattern the load delivers null, as for an asset that cannot be found. The wait
        // has to end in that case too.
        var pattern = exists ? new Template(static () => new SceneObject("Wings").Add<MillWingsRotate>().SceneObject)
            .Instantiate()
            .Get<MillWingsRotate>() : null;
        // Counts the completions and always returns true. The test expects exactly one in both
        // rows.
        reference.StartLoading<MillWingsRotate>(Answers.Of<IStateChartDoActivity>(("Complete", _ => ++ends > 0)));
        loads.Single()(pattern);

        var made = reference.GetCachedAssetInstance<MillWingsRotate>();
        // What is kept must be an instance of its own and not the pattern that was loaded.
        Assert.Equal((1, exists), (ends, made != null && made != pattern));
    }

    /// <summary>
    /// Registers an asset service that answers no request by itself. Each entry in the returned
    /// list finishes one request when the test calls it with an asset or null.
    /// </summary>
    private List<Action<T?>> HoldLoads<T>()
    {
        List<Action<T?>> loads = [];
        Services.Add(Answers.Of<IAssetService>(("LoadAssetReference", Hold), ("ReleaseInstance", _ => null)));
        return loads;

        object? Hold(object?[] asked)
        {
            loads.Add(asset =>
            {
                // The callback and the activity are found by type among the arguments, so their
                // position does not matter. The callback comes first, so the asset has arrived
                // when the activity completes.
                asked.OfType<Action<T?>>().Single()(asset);
                asked.OfType<IStateChartDoActivity>().SingleOrDefault()?.Complete();
            });
            return null;
        }
    }
}
