/*
 * Checks the order of a component's hooks and that they hold up when hooks switch, move or destroy
 * objects or throw. Witness writes the object's name and the hook to _story, then calls its
 * Reaction, through which a test interferes from inside the hook. Adding a component or switching
 * an object runs hooks within the call, while starting and updating need PassFrame. Exceptions
 * thrown in hooks end up in Logged.
 */
namespace Pallmere.Engine.Tests.Scenes;

public class ComponentTests : Stage
{
    private readonly List<string> _story = [];

    [Fact]
    public void A_component_lives_through_its_hooks_in_order()
    {
        var subject = new SceneObject("A");
        subject.Add(new Witness { Story = _story });
        PassFrame();
        subject.ActiveSelf = false;
        PassFrame();
        subject.ActiveSelf = true;
        // Destroy waits for the end of the frame, so the object still gets an update and a late
        // update before it is disabled and destroyed. Being enabled again brings no second
        // "started".
        subject.Destroy();
        PassFrame();

        Assert.Equal(
            ["A created", "A enabled", "A started", "A update", "A late update", "A disabled", "A enabled", "A update", "A late update",
                "A disabled", "A destroyed"],
            _story);
    }

    [Fact]
    public void Switching_a_parent_runs_the_hooks_of_the_whole_subtree_inside_the_call()
    {
        var parent = new SceneObject("Parent") { ActiveSelf = false };
        new SceneObject("Child", parent).Add(new Witness { Story = _story });
        // Switched off itself, so it stays silent when its parent wakes.
        new SceneObject("Sleeper", parent) { ActiveSelf = false }.Add(new Witness { Story = _story });
        Assert.Empty(_story);

        parent.ActiveSelf = true;
        Assert.Equal(["Child created", "Child enabled"], _story);
    }

    [Fact]
    public void What_is_never_active_is_never_created_nor_told_of_its_end()
    {
        var subject = new SceneObject("A") { ActiveSelf = false };
        var witness = subject.Add(new Witness { Story = _story });
        // The component was never told that it was created, so it isn't told that it is disabled
        // or destroyed either, yet it counts as dead.
        subject.DestroyNow();
        Assert.Empty(_story);
        Assert.False(witness.IsAlive());
    }

    [Theory]
    [InlineData("created")]
    [InlineData("enabled")]
    [InlineData("started")]
    [InlineData("update")]
    [InlineData("late update")]
    [InlineData("disabled")]
    [InlineData("destroyed")]
    public void A_component_may_destroy_itself_and_others_in_any_callback(string moment)
    {
        var parent = new SceneObject("Parent");
        var first = new SceneObject("First", parent);
        var second = new SceneObject("Second", parent);
        var third = new SceneObject("Third", parent);
        second.Add(new Witness { Story = _story });
        third.Add(new Witness { Story = _story });
        // Lets the second and third object start, so that the story afterwards holds only what
        // happens once the first has its component.
        PassFrame();
        _story.Clear();

        first.Add(new Witness
        {
            Story = _story,
            Reaction = what =>
            {
                if (what != moment)
                    return;
                // Destroys the object from within its own hook. For "destroyed" this even calls
                // DestroyNow again while it is already running.
                first.DestroyNow();
                second.DestroyNow();
            },
        });
        PassFrame();
        // Brings about the moments "disabled" and "destroyed". For the earlier moments the object
        // is already gone, and these calls must do no harm.
        first.ActiveSelf = false;
        first.DestroyNow();
        PassFrame();

        Assert.Equal([third], parent.Children);
        Assert.False(first.IsAlive() || second.IsAlive());
        Assert.Equal("Third late update", _story[^1]);
        // Exactly one message, however often and from wherever DestroyNow was called.
        Assert.Single(_story, "First destroyed");
        Assert.Single(_story, "Second destroyed");
        // An exception inside a hook would only be logged, so the log has to be checked for it.
        Assert.Empty(Logged);
    }

    [Fact]
    public void A_hook_that_switches_its_object_off_leaves_the_siblings_asleep()
    {
        var subject = new SceneObject("A") { ActiveSelf = false };
        // Turns the object off at "enabled" and leaves its state alone at other moments. The
        // second witness then isn't even created.
        subject.Add(new Witness { Story = _story, Reaction = what => subject.ActiveSelf &= what != "enabled" });
        subject.Add(new Witness { Story = _story });
        subject.ActiveSelf = true;
        Assert.Equal(["A created", "A enabled", "A disabled"], _story);
    }

    [Fact]
    public void Children_that_move_away_during_activation_take_none_of_their_siblings_with_them()
    {
        var parent = new SceneObject("Parent") { ActiveSelf = false };
        var mover = new SceneObject("Mover", parent);
        // Leaves the parent at "enabled" and otherwise keeps the parent it has. The list of
        // children thus shrinks while the parent is waking them, and Stayer, which moves up a
        // place, must not be skipped.
        mover.Add(new Witness { Reaction = what => mover.SetParent(what == "enabled" ? null : mover.Parent) });
        new SceneObject("Stayer", parent).Add(new Witness { Story = _story });
        parent.ActiveSelf = true;
        Assert.Equal(["Stayer created", "Stayer enabled"], _story);
    }

    [Fact]
    public void A_fault_in_one_component_is_logged_and_stops_no_other()
    {
        new SceneObject("A").Add(new Witness { Reaction = what => throw new InvalidOperationException(what) });
        new SceneObject("B").Add(new Witness { Story = _story });
        PassFrame();
        // The exception's message is the hook's name, so the log shows that a component goes on to
        // its next hook after a fault.
        Assert.Equal(["created", "enabled", "started", "update", "late update"], Logged);
        Assert.Equal("B late update", _story[^1]);
    }

    [Fact]
    public void Fields_set_after_creation_are_there_when_the_component_starts()
    {
        string? seen = null;
        var witness = new SceneObject("A").Add<Witness>();
        // Add has already run "created" and "enabled" before this line, and ??= keeps only the
        // first message heard, which leaves "started".
        witness.Reaction = what => seen ??= what;
        PassFrame();
        Assert.Equal("started", seen);
    }

    [Fact]
    public void A_destroyed_object_stands_until_the_frame_ends()
    {
        var subject = new SceneObject("A");
        var witness = subject.Add<Witness>();
        subject.Destroy();
        Assert.True(witness.IsAlive() && subject.IsAlive());
        PassFrame();
        Assert.False(witness.IsAlive() || subject.IsAlive());
        // IsAlive is an extension method, so it can be asked of null and answers false.
        Assert.False(((SceneObject?)null).IsAlive());
    }
}
