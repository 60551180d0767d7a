/*
 * Checks the nodes that show the player something: screens, dialogs, bubbles, icons, fades and
 * animations. A test spawns an object with the node, then publishes a message, ends a child probe
 * or lets time pass, and reads whether the node or its child is active. Recorders from Heard are
 * set up before Spawn, since a node may send its command as soon as it starts. Where a node needs
 * a component that is added after Spawn, a gate probe holds the node back until the component is
 * there.
 */
using static Pallmere.Game.Hud.UiHudStateEvents;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.Tests;

public sealed class PresentationNodeTests : ObjectStage
{
    private static readonly UiViewType Own = UiViewTypes.Get("OwnScreen");
    private static readonly UiViewType Foreign = UiViewTypes.Get("ForeignScreen");

    /// <summary>
    /// The node is over when exactly one of the first two values is true: a foreign screen opens,
    /// or its own one closes. Its own opening is only the answer to its command, so it goes on
    /// waiting, and the closing of a foreign screen doesn't concern it.
    /// </summary>
    [Theory]
    [InlineData(true, true, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    [InlineData(false, false, false)]
    public void A_screen_is_over_when_it_closes_or_another_opens(bool opens, bool isOwn, bool isOver)
    {
        var commands = Heard<OpenUiCommand>();
        var node = new OpenScreenStateChart { ScreenType = Own };
        Spawn(node);
        if (opens)
            Hub.Publish(new UiOpeningEvent(isOwn ? Own : Foreign));
        else
            Hub.Publish(new CloseUiCommand(isOwn ? Own : Foreign));

        // The whole list is compared, so a second command would fail the test as well as a missing
        // one.
        Assert.Equal([new OpenUiCommand(Own, new EntityViewData(Id))], commands);
        Assert.Equal(isOver, node.WasSuccessful());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_the_busy_HUD_never_showed_doesn_t_leave_its_object_deaf(bool isDialog)
    {
        BaseStateChart node = isDialog
            ? new ShowNpcDialogStateChart { Npc = Key.Chicken, Dialogs = [Key.Barn], DialogScreen = Own }
            : new OpenScreenStateChart { ScreenType = Own };
        Spawn(node);

        // No opening event comes before this one. The node must take the main HUD state as the
        // end, because a screen that never opened will send no closing message either.
        Hub.Publish(default(MainHudStateEnteredEvent));

        Assert.True(node.WasSuccessful());
    }

    /// <summary>
    /// The object has id 42. Deselecting 43 leaves its bubble alone even with LeaveOnDeselect, and
    /// without that flag the bubble survives the deselection of 42 too.
    /// </summary>
    [Theory]
    [InlineData(42, true, false)]
    [InlineData(43, true, true)]
    [InlineData(42, false, true)]
    public void A_bubble_may_leave_with_the_selection_of_its_object(int deselected, bool leaves, bool stays)
    {
        var bubbles = WatchBubbles();
        Spawn(new ShowOverlayStateChart
        {
            OverlayType = GameWorldOverlayType.ChestIndicator, OverlayDisplayedStateChart = NewProbe("child"), LeaveOnDeselect = leaves,
        });
        Hub.Publish(new WorldObjectDeselectedEvent(new EntityId(deselected)));
        Frame.Step();

        Assert.Equal(stays, bubbles().Any());
    }

    [Fact]
    public void A_dialog_that_is_cut_short_still_marks_its_first_line_as_shown()
    {
        var commands = Heard<OpenUiCommand>();
        var marks = Heard<ZoneMarkNpcDialogAsShownAction>();
        var subject = Spawn(new ShowNpcDialogStateChart { Npc = Key.Chicken, Dialogs = [Key.Barn, Key.Silo], DialogScreen = Own });
        // Nothing is marked while the dialog is open, so the mark found below can only come from
        // the destruction of the object.
        Assert.Empty(marks);
        subject.SceneObject.DestroyNow();

        var lines = ((NpcDialogViewData)Assert.Single(commands).Data!).Dialog.Select(static part => part.TranslatedText.Key.Key);
        // Both lines travel in one command and in the order of Dialogs, though only the first,
        // Barn, is marked when the dialog is cut short.
        Assert.Equal(["NpcDialogs.Barn", "NpcDialogs.Silo"], lines);
        Assert.Equal(Key.Barn, Assert.Single(marks).DialogKey);
    }

    [Fact]
    public void An_activity_is_waited_for_until_its_own_round_has_ended_and_gives_way_to_the_abort_activity()
    {
        var model = new SceneObject("Model");
        var child = NewProbe("child");
        var animator = model.Add(new Animator { States = [Looping(0), Looping(1), Looping(2)] });
        var activity = new AnimatorActivityStateChart
        {
            InteractionActivityIndex = 1, AbortActivityIndex = 2, WaitForFinish = true, AnimationTriggeredStateChart = child,
        };
        SpawnWithView(activity, model);

        // Half of the one-second round has passed, so the child must still wait. The next step
        // brings the time to 1.1 seconds, past the end of the round, although the looping clip
        // itself never stops.
        animator.Advance(0.5f);
        Assert.False(child.IsActive);
        animator.Advance(0.6f);
        Assert.True(child.IsActive);
        child.End(isSuccess: true);
        // A step of no length lets the animator act on the changed parameter without moving any
        // clip. The state it reaches is that of AbortActivityIndex, 2.
        animator.Advance(0);
        Assert.Equal("2", animator.Current!.Name);

        // Each state is entered when the "Activity" parameter equals its number, so the name of
        // the current state tells which index the node has set.
        static AnimatorState Looping(int number) => new()
        {
            Name = $"{number}", Conditions = [new("Activity", number)], Clip = new() { Length = 1, Loops = true },
            Behaviours = [new AnimatorActivityBehavior()],
        };
    }

    [Fact]
    public void An_outline_an_icon_and_a_panel_last_as_long_as_their_child_and_the_icon_is_kept()
    {
        var model = new SceneObject("Model");
        var child = NewProbe("child");
        var loads = 0;
        var outline = model.Add<SelectableObjectView>();
        var shown = Heard<ShowInfoPanelEvent>();
        var closed = Heard<CloseInfoPanelEvent>();
        Services.Add(Answers.Of<IAssetService>(("LoadAssetReference", Load)));
        // The nodes are nested as outline, icon, panel and child. The end of the innermost child
        // therefore has to end all three displays, which State reads together.
        var icon = new ShowIconStateChart
        {
            AssetReference = new() { GUID = "Icon" }, IconPosition = Vector3.UnitY,
            IconDisplayedStateChart = new ShowInfoPanelStateChart { NestedStateChart = child },
        };
        // Without this second step the next round would start at once, and the state between two
        // rounds could not be seen.
        var pause = NewProbe("pause");
        var round = new TwoStepStateChart { Step1 = new HighlightObjectStateChart { ObjectHighlightedStateChart = icon }, Step2 = pause };
        var subject = SpawnWithView(new RepeatStateChart { Child = round }, model);
        for (var rounds = 0; rounds < 2; rounds++)
        {
            Assert.Equal((SelectionStyle.Selected, true, 1), State());
            child.End(isSuccess: true);
            Assert.Equal((SelectionStyle.None, false, 0), State());
            pause.End(isSuccess: true);
        }

        // Two rounds with one load show that the icon is only switched off between them and used
        // again. State finds it as the last child of the object, so nothing may be added after it.
        Assert.Equal(1, loads);

        (SelectionStyle, bool, int) State() =>
            (outline.SelectionStyle, subject.SceneObject.Children[^1].ActiveSelf, shown.Count - closed.Count);

        object? Load(object?[] asked)
        {
            loads++;
            // The template is handed over before the activity is completed, so that the icon is
            // there when the chart goes on. Both happen within the request, without waiting for a
            // frame.
            asked.OfType<Action<Template?>>().Single()(new Template(static () => new SceneObject("Icon")));
            asked.OfType<IStateChartDoActivity>().Single().Complete();
            return null;
        }
    }

    [Fact]
    public void An_object_is_invisible_before_what_follows_its_fade()
    {
        var model = new SceneObject("Model");
        var after = NewProbe("after");
        var fade = model.Add<FadeObjectView>();
        SpawnWithView(new FadeOutStateChart { Config = new() { FadeOutDuration = 1 }, FadedOutStateChart = after }, model);
        // At 0.5 of 1 second the object is partly visible and the follower waits. After 1.2
        // seconds in total the opacity is exactly 0 and the follower runs.
        Pass(0.5);
        Assert.Equal((false, true), (after.IsActive, fade.GetOpacity() is > 0 and < 1));
        Pass(0.7);
        Assert.Equal((true, 0), (after.IsActive, fade.GetOpacity()));
    }

    /// <summary>
    /// Nothing here sets "Activity" to 1, so it is ApplyActivity that must bring the animator to
    /// Eat. After half a second the node that waits for the start has gone on, while the one that
    /// waits for the end has not.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_node_may_wait_for_the_start_or_the_end_of_a_described_activity(bool waitsForEnd)
    {
        Services.Add(StateChartExtension.CoroutineService);
        var eat = new AnimatorActivityDescription { ActivityParameter = new() { Name = "Activity" }, ActivityIndex = 1 };
        var eating = new AnimatorState
        {
            Name = "Eat", Conditions = [new("Activity", 1)], Clip = new() { Length = 1, Loops = true },
            Behaviours = [new AnimatorActivityBehavior { IdBehaviour = new AnimatorStateIdentifier { Id = eat } }],
        };
        var hen = new SceneObject("Hen");
        var child = NewProbe("child");
        var animator = hen.Add(new Animator { States = [eating, new() { Name = "Rest" }] });
        hen.Add(new AnimatorAccess { Animator = animator });
        SpawnWithView(
            waitsForEnd
                ? new WaitForAnimatorFinishedStateChart { Activity = eat, ApplyActivity = true, AnimationReadyStateChart = child }
                : new WaitForAnimatorStartStateChart { Activity = eat, ApplyActivity = true, AnimationReadyStateChart = child },
            hen);
        Assert.False(child.IsActive);
        Pass(0.5);
        Assert.Equal(!waitsForEnd, child.IsActive);
        // The clip loops and would never end the activity. With the parameter at 0 the condition
        // of Eat no longer holds, and leaving that state is the end that the node waits for.
        animator.SetInteger("Activity", 0);
        Pass(0.5);
        Assert.True(child.IsActive);
    }

    /// <summary>
    /// "Open" is a part of "Chest_Open_2", so that clip plays. "Wave" matches no clip, and the node
    /// succeeds at once instead of waiting for ever. With null the clip is given to the node
    /// directly and nothing is searched for.
    /// </summary>
    [Theory]
    [InlineData("Open", true)]
    [InlineData("Wave", false)]
    [InlineData(null, true)]
    public void A_clip_is_given_or_found_by_a_part_of_its_name_and_waited_for_if_there_is_one(string? part, bool isFound)
    {
        Services.Add(Tasks);
        // The animator is added to the object only after Spawn, so the gate keeps the node from
        // looking for it too early.
        var gate = NewProbe("gate");
        var clip = new AnimationClip { Name = "Chest_Open_2", Length = 1 };
        BaseStateChart node = part == null
            ? new PlayLegacyAnimationStateChart { Animation = clip }
            : new PlayLegacyAnimationVariationStateChart { Filter = part };
        var subject = Spawn(new TwoStepStateChart { Step1 = gate, Step2 = node }, destroyOnExit: false);
        var animator = subject.SceneObject.Add(new Animator
        {
            States = [new() { Name = "Shut" }, new() { Name = "Opening", Clip = clip }],
        });
        gate.End(isSuccess: true);
        Assert.Equal((isFound, isFound ? "Opening" : "Shut"), (node.IsActive, animator.Current!.Name));
        // This is longer than the clip of 1 second, so a clip that was found has ended too.
        Pass(1.5);
        Assert.True(node.WasSuccessful());
    }

    [Fact]
    public void The_curve_animation_of_a_view_is_waited_for()
    {
        var model = new SceneObject("Sign", transform: new Rectangle());
        var node = new SimpleUiAnimationStateChart();
        var animation = model.Add(new SimpleUiAnimation { Duration = 1 });
        // The field is private and is found by its name: if it is renamed, GetField returns null
        // and the next call throws. It is set before the view is handed over, so it is in place
        // when the node starts.
        typeof(SimpleUiAnimation).GetField("_support", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!
            .SetValue(animation, SimpleUiAnimation.Support.RotationZ);
        SpawnWithView(node, model);
        Pass(0.5);
        Assert.True(node.IsActive);
        Pass(0.7);
        Assert.True(node.WasSuccessful());
    }

    [Fact]
    public void Nodes_that_only_set_something_going_hand_on_their_object_and_do_not_wait()
    {
        // The services and the camera view write into this one list, so the final comparison
        // checks the order of the three steps as well as their arguments.
        var asked = new List<object?>();
        var bubbles = WatchBubbles();
        Services.Add(Answers.Of<IUiServiceWrapper>(("OpenUi", call => Note(call[1], null))));
        Services.Add(Answers.Of<IDeepLinkGuidanceService>(("GuideMeTo", call => Note(call[0], true))));
        var steps = new ThreeStepStateChart
        {
            Step1 = new ShowStorageScreenStateChart { StorageScreenViewType = Own },
            Step2 = new TriggerGuidanceStateChart { GuidanceTarget = Key.Wheat },
            Step3 = new ActivateBuildingInteractionCameraStateChart(),
        };
        // The camera view and the bubble are added after Spawn, and the steps run through as soon
        // as the gate ends. Without the gate they would run before either is there.
        var gate = NewProbe("gate");
        var subject = Spawn(new RegisterOverviewModeTooltip
        {
            OverlayType = GameWorldOverlayType.ChestIndicator, ChildState = new TwoStepStateChart { Step1 = gate, Step2 = steps },
        });
        subject.SceneObject.Add(new CloseUp(asked));
        Services.OfType<GameWorldOverlayService>().Single()
            .RegisterOverlay(Id, subject.Transform, GameWorldOverlayType.ChestIndicator, default, null);
        gate.End(isSuccess: true);

        // Key.Barn is the key with which Spawn builds the object. The last entry is the object's
        // own id, the exception passed on so that the close-up doesn't hide its own subject.
        Assert.Equal([new StorageInitialData(Key.Barn), Key.Wheat, "camera", Id], asked);
        // No bubble is left once the child has ended, not even the one registered by hand above.
        Assert.Equal((true, 0), (steps.WasSuccessful(), bubbles().Count()));

        object? Note(object? argument, object? answer)
        {
            asked.Add(argument);
            return answer;
        }
    }

    private sealed class CloseUp(List<object?> asked) : Component, IActionCameraView
    {
        public void ActivateCamera() => asked.Add("camera");

        public void HideObjectsObstructingCamera(EntityId exception) => asked.Add(exception);
    }
}
