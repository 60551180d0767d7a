/*
 * Plays characters through orders on level ground and checks where they end, which way they face
 * and which behaviour they are left in. A test gives an order to a control layer, lets time go by
 * with Pass, and then compares positions, results and events. Elapsed time is part of each check:
 * a short pass looks at the middle of an order and a longer one at its end. Obstacles come from
 * Block, and Pen is the fence used for goals that can't be reached on foot.
 */
namespace Pallmere.Game.Tests;

public sealed class AgentTests : AgentStage
{
    /// <summary>
    /// Four walls as (x, z, width, depth) that overlap at the corners and enclose the ground around
    /// (10, 0), from 7.5 to 12.5 in x and from -2.5 to 2.5 in z.
    /// </summary>
    private static readonly (float, float, float, float)[] Pen = [(10, 3, 7, 1), (10, -3, 7, 1), (7, 0, 1, 7), (13, 0, 1, 7)];

    /// <summary>
    /// The limit is 15, so a way of 14 is walked. A way of 25 warps to 5 before the goal, which
    /// puts the character near x = 20 after 0.3 seconds, sooner than walking could.
    /// </summary>
    [Theory]
    [InlineData(14, false)]
    [InlineData(25, true)]
    public void A_long_way_begins_with_a_warp_that_faces_along_the_path(float distance, bool warps)
    {
        var character = NewCharacter();
        var goal = new Vector3(distance, 0, 0);
        var move = character.MoveToPosition(goal, false, 1, teleportDistance: 15, teleportTargetDistance: 5);
        Pass(0.3);
        Assert.Equal(warps, Math.Abs(character.GetCurrentPosition().X - (distance - 5)) < 0.1f);
        if (warps)
            Assert.InRange(VectorMaths.Angle(character.Data.Transform!.Forward, Vector3.UnitX), 0, 1);
        Pass(3);
        Assert.Equal(BehaviourResult.Completed, move.BehaviourStatus);
        Assert.InRange(Vector3.Distance(goal, character.GetCurrentPosition()), 0, 0.1f);
        // The warp fades the character, so this makes sure that she is fully visible again at the
        // end.
        Assert.Equal(1, character.Data.Actions.CharacterFadeView.GetOpacity());
    }

    [Fact]
    public void A_passive_character_never_starts_to_idle()
    {
        var statue = NewCharacter(control: new PassiveNpcControlLayer());
        var other = NewCharacter(new(5, 0, 0));
        Pass(1);
        Assert.Equal((nameof(PassiveBehaviour), nameof(IdleBehaviour)), (BehaviourOf(statue), BehaviourOf(other)));
    }

    [Fact]
    public void At_rest_the_farmer_shows_her_face_unless_she_was_told_where_to_look()
    {
        // The main camera looks along its own forward axis from behind the origin, so the walk to
        // z = 3 leads away from it and leaves the farmer with her back to the viewer.
        var viewer = new SceneObject("Eye") { Tag = Camera.MainTag, Transform = { Position = new(0, 9, -9) } }.Add<Camera>();
        var farmer = new TutorialNpcControlLayer();
        Agents.RegisterAiAgent(NewAgent(farmer, turnsToViewer: true));
        farmer.MoveToPosition(new(0, 0, 3), false, 1, 15, 5);
        Pass(3.5);
        Assert.InRange(Away(), 0, 30);
        farmer.FaceDirection(VectorMaths.Forward, 1, 500, false, null);
        // Four seconds are longer than the rest after the walk, in which she turned to the viewer.
        // The direction she was given has to outlast that.
        Pass(4);
        Assert.InRange(Away(), 175, 180);

        // 0 degrees means that she looks straight against the camera's view, 180 that she looks
        // the same way as the camera.
        float Away() => VectorMaths.Angle(farmer.Data.Transform!.Forward, -viewer.Transform.Forward);
    }

    [Fact]
    public void A_runner_at_full_speed_still_turns_into_her_way()
    {
        var character = NewCharacter();
        // Starts 10 degrees off her way. The goal at 14 is below the warp limit of 15, so the turn
        // has to happen while running and not through a warp.
        character.Data.Transform!.Rotation = Rotation.Euler(0, 10, 0);
        character.MoveToPosition(new(0, 0, 14), false, 1, 15, 5);
        Pass(0.6);
        Assert.InRange(VectorMaths.Angle(character.Data.Transform.Forward, Vector3.UnitZ), 0, 1);
    }

    [Fact]
    public void A_new_order_aborts_the_old_one_under_its_old_name_and_leaves_its_activity_undone()
    {
        var aborted = Heard<AiAbortedInteractionEvent>();
        var arrived = Heard<AiArrivedAtWorldObjectEvent>();
        var character = NewCharacter();
        var first = new Activity();
        var second = new Activity();
        character.MoveToObject(new EntityId(1), new(4, 0, 0), 0.2f, null, first);
        Pass(0.2);
        character.MoveToObject(new EntityId(2), new(-3, 0, 0), 0.2f, null, second);
        Pass(3);
        // Assert.Single also proves that the second order, which ran to its end, reported no
        // abort, and that the first never reported an arrival.
        Assert.Equal((1, 2), (Assert.Single(aborted).ReferenceId.Key, Assert.Single(arrived).ReferenceId.Key));
        Assert.Equal((false, true, nameof(IdleBehaviour)), (first.IsDone, second.IsDone, BehaviourOf(character)));
    }

    /// <summary>
    /// The goal at x = 10 has ground inside the pen but no path to it, so the character is warped
    /// there and completes the activity. At x = -10 a block of 6 by 6 covers the ground: she stays
    /// at 0, the activity remains undone and one event reports the target as unreachable.
    /// </summary>
    [Theory]
    [InlineData(10, 0, true)]
    [InlineData(-10, 0, false)]
    public void Ground_behind_a_fence_is_warped_to_and_a_place_without_ground_is_given_up(float x, float z, bool arrives)
    {
        Block([.. Pen, (-10, 0, 6, 6)]);
        var unreachable = Heard<AiTargetUnreachableEvent>();
        var character = NewCharacter();
        var walk = new Activity();
        character.MoveToObject(Id, new(x, 0, z), 0.2f, 5, walk);
        Pass(1);
        Assert.Equal((arrives, arrives ? 0 : 1), (walk.IsDone, unreachable.Count));
        Assert.Equal(arrives ? x : 0, character.GetCurrentPosition().X, 0.2f);
    }

    [Fact]
    public void A_walk_whose_goal_is_fenced_in_on_the_way_ends_instead_of_trying_for_ever()
    {
        var character = NewCharacter();
        var move = character.MoveToPosition(new(10, 0, 0), false, 1, 15, 5);
        // She has to be under way before the pen closes round the goal, because the test is about
        // a path that is lost later and not about one that never existed.
        Pass(0.2);
        Block(Pen);
        Pass(4);
        Assert.Equal(BehaviourResult.Failed, move.BehaviourStatus);
    }

    [Fact]
    public void A_wanderer_who_loses_the_ground_stays_and_goes_on_when_it_is_back()
    {
        var home = new Vector3(20, 0, 20);
        var character = NewCharacter(new(20, 0, 20));
        character.IdleInArea(home, 4, 0.5f, 0.5f);
        Pass(0.1);
        // Disabling the agent stands for losing the ground. The 3 seconds are several times the
        // 0.5 passed to IdleInArea, so the wanderer wants to move while she can't.
        character.Data.NavMeshAgent.Enabled = false;
        Pass(3);
        character.Data.NavMeshAgent.Enabled = true;
        var places = Enumerable.Range(0, 30).Select(_ =>
        {
            Pass(0.3);
            return character.GetCurrentPosition();
        }).ToList();
        // ToList has already run the 9 seconds of sampling, so both checks see the same places.
        // The bound is half of the 4 passed plus 0.2 of slack, and more than five distinct places
        // show that she walks again.
        Assert.All(places, place => Assert.InRange(Vector3.Distance(home, place), 0, 2.2f));
        Assert.True(places.Distinct().Count() > 5);
    }

    [Fact]
    public void A_gesture_turns_her_holds_its_tool_and_lasts_until_the_next_order()
    {
        var character = NewCharacter();
        character.PlayInteractionAnimation(Key.Carrying, 0, Key.Basket, -Vector3.UnitX, null);
        // Eight seconds without a new order: the gesture and the basket must not end by
        // themselves. The move below then has to put the tool away and still reach its goal.
        Pass(8);
        var movement = character.Data.Movement;
        Assert.Equal(("Carry", Key.Basket), (movement.Animator.Current!.Name, movement.EquippedTool));
        Assert.InRange(VectorMaths.Angle(movement.Transform.Forward, -Vector3.UnitX), 0, 1);
        character.MoveToPosition(new(2, 0, 0), false, 1, 15, 5);
        Pass(2);
        Assert.Equal((Key.None, 2), (movement.EquippedTool, MathF.Round(character.GetCurrentPosition().X)));
    }

    /// <summary>
    /// The player stands at the origin, so the companion's distance is the length of her position.
    /// From 20 she comes up to 3.5, at 8 she waits where she is, and at 2 she stays but turns to
    /// the player.
    /// </summary>
    [Theory]
    [InlineData(20, nameof(IdleBehaviour), 3.5f)]
    [InlineData(8, nameof(IdleBehaviour), 8)]
    [InlineData(2, nameof(FaceTargetBehaviour), 2)]
    public void A_companion_catches_up_waits_or_faces_the_player(float start, string behaviour, float distance)
    {
        var queue = new InteractionQueueService { MessageHub = Hub, PlayerControlLayer = NewCharacter() };
        queue.Start();
        var companion = NewCharacter(
            new(start, 0, 0),
            new AdventureNpcControlLayer { InteractionQueueService = queue, CinematicService = Answers.Idle<ICinematicService>() });
        Pass(5);
        Assert.Equal(behaviour, BehaviourOf(companion));
        Assert.Equal(distance, companion.GetCurrentPosition().Length(), 0.2f);
    }

    [Fact]
    public void Agents_may_come_and_go_during_an_update_and_nobody_misses_a_turn()
    {
        var turns = new List<int>();
        var agents = new AiAgent[4];
        for (var i = 0; i < agents.Length; i++)
        {
            // The copy is needed because lambdas share the loop variable, which is 4 by the time
            // the updates run. The array is also read only then, when all four agents exist.
            var number = i;
            agents[i] = NewAgent(new Busybody(() =>
            {
                turns.Add(number);
                if (number != 1)
                    return;
                Agents.UnregisterAiAgent(agents[0]);
                Agents.UnregisterAiAgent(agents[1]);
                Agents.RegisterAiAgent(agents[3]);
            }));
        }

        // The fourth agent is left out and joins from inside the update of agent 1.
        Array.ForEach(agents[..3], Agents.RegisterAiAgent);
        Pass(0.2);
        // The first update reaches 2 although 0 and 1 were removed before it, and also 3, which
        // was added during it. The second update has only 2 and 3 left.
        Assert.Equal([0, 1, 2, 3, 2, 3], turns);
    }

    /// <summary>
    /// Replaces the update with the given action, so the test sees the bare order of calls.
    /// </summary>
    private sealed class Busybody(Action update) : AbstractControlLayer
    {
        public override void Update() => update();
    }
}
