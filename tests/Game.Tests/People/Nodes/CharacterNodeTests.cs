/*
 * Checks the nodes that steer characters in the world: the choice of a standing place, work at an
 * object, the fading of an NPC and its twin, and overlays on contact. Most tests set up the ground
 * and the answers of the services first, then spawn a node and move time on with Pass, looking at
 * the state in between. NewWork and Npc build the larger set-ups.
 */
namespace Pallmere.Game.Tests;

public sealed class CharacterNodeTests : AgentStage
{
    private bool _isCinematicPlaying;

    [Theory]
    [InlineData("open", 0)]
    [InlineData("wall before the near one", 1)]
    [InlineData("near one in a rock", 1)]
    [InlineData("both in a rock", 0)]
    public void The_standing_place_with_the_shortest_way_is_chosen(string ground, int chosen)
    {
        Block(ground switch
        {
            "open" => [],
            "wall before the near one" => [(-5, -1, 1, 4), (-1, 0.5f, 9, 0.5f), (-5, -8, 1, 14)],
            "near one in a rock" => [(-3, 0, 2, 2)],
            _ => [(0, 0, 12, 12)],
        });
        // Seen from (-10, 0, 0) the first place is nearer in a straight line, about 7 against
        // 10.4. Walls that lengthen its way or a rock that covers it make the second one win; when
        // both are covered, the first is returned.
        var config = new InteractPositionConfig { InteractPositions = [new(new(-3, 0, -0.5f), 0.1f), new(new(0, 0, 3), 0.1f)] };
        var walk = new SceneObject().Add(new CharacterWalkStateChart { InteractPositionConfig = config });
        Assert.Equal(config.InteractPositions[chosen], walk.ChooseInteractPosition(new(-10, 0, 0)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Work_without_a_hit_acts_after_two_seconds_and_ends_though_the_swing_was_over_before(bool warps)
    {
        RulesSay(("Player.RiftInfo.IsEntityInProceduralStage", _ => false));
        var character = NewCharacter(new(-3, 0, 0));
        var action = NewProbe("action");
        Block((0, 0, 1, 1));
        var work = NewWork(character, action, warps);
        Spawn(work);
        Pass(2);
        // Getting into place takes part of these two seconds, so the wait is not over and the
        // action is still to come. The NavMeshAgent is off during the work and must be on again
        // once it ends.
        Assert.Equal((false, false), (action.IsActive, character.Data.NavMeshAgent.Enabled));
        Pass(2);
        action.End(isSuccess: true);
        Assert.Equal((true, true), (work.WasSuccessful(), character.Data.NavMeshAgent.Enabled));
    }

    [Theory]
    [InlineData(false, "main")]
    [InlineData(true, "rift")]
    public void Work_reserves_the_energy_that_it_will_spend(bool isInRift, string spent)
    {
        RulesSay(("Player.RiftInfo.IsEntityInProceduralStage", _ => isInRift));
        var reserved = new List<string>();
        Services.Add(Energy<IRiftEnergyViewService>("rift"));
        Services.Add(Energy<IEnergyViewService>("main"));
        Spawn(NewWork(NewCharacter(new(-1, 0, 0)), NewProbe("action"), warps: true));
        Pass(1);
        Assert.Equal([spent], reserved);
        Pass(2);
        // Nothing ends the action in this test, so the reservation has to go before the action is
        // over.
        Assert.Empty(reserved);

        // Keeps one entry for each open reservation, so a second reservation or one at the wrong
        // service changes the list.
        T Energy<T>(string name)
            where T : class => Answers.Of<T>(
            ("ForeshadowEnergyConsumptionFor", _ =>
            {
                reserved.Add(name);
                return null;
            }),
            ("RemoveEnergyForeshadowingFor", _ => reserved.Remove(name)),
            ("IsActive", _ => true));
    }

    [Fact]
    public void Away_from_home_the_companion_and_its_placed_twin_swap_for_a_cinematic()
    {
        Services.Add(Answers.Of<ICinematicService>(("IsCinematicPlaying", _ => _isCinematicPlaying), ("HasPendingCinematic", _ => false)));
        // SelectedNpc is Key.Barn, the key that Npc builds with, so both figures match the chosen
        // companion; their entity ids tell them apart.
        Services.Add(new InfoService
        {
            GameDesign = StageInfo.Create().GameDesign,
            Player = Answers.Of<IZonePlayerInfo>(
                ("Stage", _ => Answers.Of<IZoneStageInfo>(("CurrentStage", _ => StageInfo.Stage))),
                ("Friendship", _ => Answers.Of<IZoneFriendshipDataProvider>(("SelectedNpc", _ => Key.Barn)))),
        });
        References.SetPlayerCharacter(new SceneObject("Player"));
        var companion = Npc(EntityIdConstants.AdventureBuddyNpc, default);
        var twin = Npc(Id, new(6, 0, 0));
        Pass(1);
        Assert.Equal((1, 0), (Opacity(companion), Opacity(twin)));

        // The service answer reads this flag at the time of the call, so it has to change before
        // the event is published.
        _isCinematicPlaying = true;
        Hub.Publish(new CinematicStartedEvent(Key.None));
        Pass(1);
        Assert.Equal((0, 1), (Opacity(companion), Opacity(twin)));
        Assert.Equal((false, true), (companion.Get<NavMeshAgent>()!.Enabled, twin.Get<NavMeshAgent>()!.Enabled));

        _isCinematicPlaying = false;
        Hub.Publish(new ZoneCinematicFinishedEvent(default));
        Pass(1);
        // The companion comes back at X = 6, where its twin stood, not at its old place at 0.
        Assert.Equal((1, 0, 6), (Opacity(companion), Opacity(twin), companion.Transform.Position.X));

        static float Opacity(WorldObjectComponent npc) => npc.LoadedView!.Get<FadeObjectView>()!.GetOpacity();
    }

    [Fact]
    public void An_overlay_shows_after_its_delay_and_stays_until_the_last_character_has_left()
    {
        var shown = 0;
        Services.Add(Tasks);
        Services.Add(Answers.Of<IGameWorldOverlayService>(
            ("RegisterOverlay", _ => shown++), ("UnregisterOverlay", _ => shown--), ("IsActive", _ => true)));
        Spawn(new OverlayOnCharacterCollisionStateChart
        {
            ColliderConfig = new(ColliderType.Sphere, Radius: 2), OverlayType = default, Delay = 2, FinalState = new EmptyStateChart(),
        });
        var first = Visitor();
        var second = Visitor();
        // The moves run from left to right and each passes time. Half a second inside is less than
        // the delay of 2, so nothing shows, and the four seconds outside prove that the delay was
        // dropped. The second visitor adds no second overlay and keeps the first one open.
        Assert.Equal([0, 0, 1, 1, 1, 0],
            [Move(first, 0, 0.5), Move(first, 9, 4), Move(first, 0, 4), Move(second, 0, 1), Move(first, 9, 1), Move(second, 9, 1)]);

        Transform Visitor()
        {
            var body = NewCharacter(new(9, 0, 0)).Data.Transform!;
            body.SceneObject.Add(new SphereCollider { Radius = 0.3f, EntersTriggers = true });
            return body;
        }

        int Move(Transform visitor, float x, double seconds)
        {
            visitor.Position = new Vector3(x, 0, 0);
            Pass(seconds);
            return shown;
        }
    }

    /// <summary>
    /// Builds the work node with its one place at (-1, 0, 0). The feedback node does not block, so
    /// it cannot hold up the end, and the agent is assigned before the node is spawned.
    /// </summary>
    private static CharacterInteractionStateChart NewWork(AbstractControlLayer character, BaseStateChart action, bool warps)
    {
        var work = new CharacterInteractionStateChart
        {
            InteractPositionConfig = new() { InteractPositions = [new(new(-1, 0, 0), 0.1f, UseRotation: true)] },
            InteractionConfig = new() { InteractionType = Key.Chopping }, Warp = warps,
            InteractionStateChart = new EmptyStateChart(), ZoneActionState = action,
            FeedbackStateChart = new EmptyStateChart { BlockForever = false },
        };
        work.AssignAgent(character);
        return work;
    }

    /// <summary>
    /// The loaded view needs a FadeObjectView, since the opacity is read from it. Id and place are
    /// set on the instance, before the test lets time pass.
    /// </summary>
    private static WorldObjectComponent Npc(EntityId id, Vector3 place)
    {
        var npc = new Template(() => WorldObjectBuilder.Build(Key.Barn, subject =>
        {
            subject.SceneObject.Add<NavMeshAgent>();
            subject.SetLoadedView(subject.ViewParent.Add<FadeObjectView>().SceneObject);
            return new FadeNpcsStateChart
            {
                Config = Content.World.ObjectKinds.Fades, FullyVisibleStateChart = new EmptyStateChart(),
                    FadedOutStateChart = new EmptyStateChart(),
            };
        })).Instantiate().Get<WorldObjectComponent>()!;
        npc.EntityId = id;
        npc.Transform.Position = place;
        return npc;
    }
}
