/*
 * Checks the life of a chart and its object: start, end, abort, removal, and the input nodes that
 * wait for a click or swipe. Spawn builds an object for Id around a root node, and each probe
 * writes its steps to Trace, which the tests compare. Some effects come at once and others in the
 * late update, so the place of Frame.Step between two checks matters.
 */
namespace Pallmere.Game.Tests;

public sealed class NodeTests : ObjectStage
{
    [Fact]
    public void A_root_that_stays_runs_again_and_is_aborted_with_its_object()
    {
        var node = NewProbe("a");
        // With destroyOnExit off, the end of the root starts it again at once instead of removing
        // the object.
        var subject = Spawn(node, destroyOnExit: false);
        node.End(isSuccess: true);
        subject.SceneObject.DestroyNow();

        // The resources are prepared once for both runs. A normal end gives exit and then cleanup,
        // an abort gives cleanup and then exit.
        Assert.Equal(["a resources", "a start", "a exit", "a cleanup", "a start", "a abort", "a cleanup", "a exit"], Trace);
        // The abort of the second run does not wipe out the success of the first.
        Assert.True(node.WasSuccessful());
        Assert.False(References.TryGetWorldReference(Id, out _));
    }

    [Fact]
    public void Stopping_the_chart_cleans_up_only_the_nodes_that_have_run()
    {
        var first = NewProbe("a");
        var second = NewProbe("b");
        var third = NewProbe("c");
        Spawn(new ThreeStepStateChart { Step1 = first, Step2 = second, Step3 = third });
        first.End(isSuccess: true);
        // Only the lines written by the stop are to be compared. Step c never ran, so it must not
        // write one.
        Trace.Clear();
        first.StateChart.Stop();
        Assert.Equal(["a stop", "b stop"], Trace.Order());
    }

    [Theory]
    [InlineData(new[] { false }, false)]
    [InlineData(new[] { true, false }, false)]
    [InlineData(new[] { true, true, false }, false)]
    [InlineData(new[] { true, true, true }, true)]
    public void Steps_run_until_one_fails_and_then_the_object_goes(bool[] results, bool expected)
    {
        Probe[] steps = [NewProbe("a"), NewProbe("b"), NewProbe("c")];
        var root = new ThreeStepStateChart { Step1 = steps[0], Step2 = steps[1], Step3 = steps[2] };
        var subject = Spawn(root);
        // Zip stops at the shorter list, so only the steps that have a result are ended. With
        // true, false that is a and b, and c must not have started.
        foreach (var (step, result) in steps.Zip(results))
            step.End(result);
        Frame.Step();

        Assert.Equal(results.Length, Trace.Count(static line => line.EndsWith("start")));
        Assert.Equal(expected, root.WasSuccessful());
        Assert.False(subject.IsAlive());
    }

    /// <summary>
    /// In both rows the reference is gone right after the event. Only the end of the node and its
    /// object may wait for the next frame.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_removed_entity_takes_its_object_along_at_once_or_in_the_late_update(bool instant)
    {
        var node = NewProbe("a");
        var subject = Spawn(node);
        Hub.Publish(new WorldObjectRemovedEvent(Id, subject.ZoneType, instant));
        Assert.Equal(!instant, node.IsActive);
        Assert.Empty(References.GetAllWorldReferencesOfType(subject.ZoneType));
        Frame.Step();
        Assert.False(subject.IsAlive());
    }

    [Fact]
    public void An_entity_that_is_removed_before_its_chart_has_started_leaves_no_object()
    {
        var subject = new Template(() => WorldObjectBuilder.Build(Key.Barn, _ => NewProbe("a"))).Instantiate();
        // The object knows its entity but no frame has passed, so its chart has not started. The
        // removal still has to reach it.
        subject.Get<WorldObjectStateChart>()!.UpdateEntityId(Id);
        Hub.Publish(new WorldObjectRemovedEvent(Id, Key.Barn, Instant: true));
        Frame.Step();
        Assert.False(subject.IsAlive());
    }

    [Fact]
    public void A_click_is_announced_at_once_and_moves_the_chart_once_in_the_late_update()
    {
        var child = NewProbe("a");
        var clicks = Heard<ClickedOnWorldObjectEvent>();
        var node = new ClickableStateChart { ClickedStateChart = child };
        Spawn(node);
        Assert.True(node.InteractionColliders.Single().IsRunning);

        // Two clicks in one frame are both announced, but they lead to a single start of the
        // child.
        node.ClickableObject.OnPointerClick();
        node.ClickableObject.OnPointerClick();
        Assert.Equal([Id, Id], clicks.Select(static click => click.ReferenceId));
        Assert.False(child.IsActive);
        Frame.Step();
        Assert.Equal(["a resources", "a start"], Trace);
        Assert.False(node.InteractionColliders.Single().IsRunning);

        // The chart has moved on and its collider is off, so a third click is not announced.
        node.ClickableObject.OnPointerClick();
        Assert.Equal(2, clicks.Count);
    }

    [Fact]
    public void A_click_on_a_bubble_counts_only_for_its_own_entity()
    {
        var child = NewProbe("a");
        Spawn(new ClickableStateChart { ClickedStateChart = child });
        Hub.Publish(new EntityClickedEvent(new EntityId(43)));
        Assert.False(child.IsActive);
        Hub.Publish(new EntityClickedEvent(Id));
        // Unlike a click on the object itself, this event moves the chart without waiting for a
        // frame.
        Assert.True(child.IsActive);
    }

    [Fact]
    public void A_swipe_whose_child_fails_can_be_repeated()
    {
        var child = NewProbe("a");
        var node = new SwipeableStateChart { SwipedStateChart = child };
        Spawn(node);
        // The first round fails, after which the object must accept a swipe again. The second
        // succeeds and ends the node.
        foreach (var isSuccess in new[] { false, true })
        {
            Assert.True(node.SwipeableObject.Active);
            node.SwipeableObject.OnPointerSwipe();
            Frame.Step();
            child.End(isSuccess);
        }

        Assert.True(node.WasSuccessful());
    }

    [Fact]
    public void The_footprint_can_be_pointed_at_only_while_the_player_builds()
    {
        var subject = Spawn(NewProbe("a"));
        // The footprint is looked up after this call, which prepares the view that holds it.
        subject.Get<GridObjectComponent>()!.PrepareGridObjectView();
        var footprint = subject.SceneObject.Find("SelectedFootprint")!;
        Assert.Equal(new Vector3(2, 0.1f, 1), footprint.Get<BoxCollider>()!.Size);
        Assert.False(footprint.IsActive);
        Hub.Publish(new BuildModeActivatedEvent());
        Assert.True(footprint.IsActive);
        Hub.Publish(new BuildModeDeactivatedEvent());
        Assert.False(footprint.IsActive);
    }
}
