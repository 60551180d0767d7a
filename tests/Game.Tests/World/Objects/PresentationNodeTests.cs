using static Pallmere.Game.Hud.UiHudStateEvents;
using static Pallmere.Game.Ui.GameWorldOverlayService;
using Key = Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Game.Tests;

public sealed class PresentationNodeTests : ObjectStage
{
    private static readonly UiViewType Own = UiViewTypes.Get("OwnScreen");
    private static readonly UiViewType Foreign = UiViewTypes.Get("ForeignScreen");

    [Theory]
    [InlineData(true, true, false)]
    [InlineData(true, false, true)]
    [InlineData(false, true, true)]
    [InlineData(false, false, false)]
    public void A_screen_is_over_when_it_closes_or_another_opens(bool opens, bool isOwn, bool isOver)
    {
        var (commands, node) = (Heard<OpenUiCommand>(), new OpenScreenStateChart { ScreenType = Own });
        Spawn(node);
        if (opens)
            Hub.Publish(new UiOpeningEvent(isOwn ? Own : Foreign));
        else
            Hub.Publish(new CloseUiCommand(isOwn ? Own : Foreign));

        Assert.Equal([new OpenUiCommand(Own, new EntityViewData(Id))], commands);
        Assert.Equal(isOver, node.WasSuccessful());
    }

    [Theory]
    [InlineData(42, true, false)]
    [InlineData(43, true, true)]
    [InlineData(42, false, true)]
    public void A_bubble_may_leave_with_the_selection_of_its_object(int deselected, bool leaves, bool stays)
    {
        var overlays = new GameWorldOverlayService();
        overlays.Start();
        Services.Add(overlays);
        Spawn(new ShowOverlayStateChart
        {
            OverlayType = GameWorldOverlayType.ChestIndicator, OverlayDisplayedStateChart = NewProbe("child"), LeaveOnDeselect = leaves,
        });
        Hub.Publish(new WorldObjectDeselectedEvent(new EntityId(deselected)));
        Frame.Step();

        Assert.Equal(stays, !Assert.Single(overlays.GetOverlayEntities()).Unregister);
    }

    [Fact]
    public void A_dialog_that_is_cut_short_still_marks_its_first_line_as_shown()
    {
        var (commands, marks) = (Heard<OpenUiCommand>(), Heard<ZoneMarkNpcDialogAsShownAction>());
        var subject = Spawn(new ShowNpcDialogStateChart { Npc = Key.Chicken, Dialogs = [Key.Barn, Key.Silo], DialogScreen = Own });
        Assert.Empty(marks);
        subject.SceneObject.DestroyNow();

        var lines = ((NpcDialogViewData)Assert.Single(commands).Data!).Dialog.Select(static part => part.TranslatedText.Key.Key);
        Assert.Equal(["NpcDialogs.Barn", "NpcDialogs.Silo"], lines);
        Assert.Equal(Key.Barn, Assert.Single(marks).DialogKey);
    }

    [Fact]
    public void An_activity_is_waited_for_until_its_own_round_has_ended_and_gives_way_to_the_abort_activity()
    {
        var (model, child) = (new SceneObject("Model"), NewProbe("child"));
        var animator = model.Add(new Animator { States = [Looping(0), Looping(1), Looping(2)] });
        var gate = NewProbe("gate");
        var activity = new AnimatorActivityStateChart
        {
            InteractionActivityIndex = 1, AbortActivityIndex = 2, WaitForFinish = true, AnimationTriggeredStateChart = child,
        };
        Spawn(new TwoStepStateChart { Step1 = gate, Step2 = activity }).SetLoadedView(model);
        gate.End(isSuccess: true);

        animator.Advance(0.5f);
        Assert.False(child.IsActive);
        animator.Advance(0.6f);
        Assert.True(child.IsActive);
        child.End(isSuccess: true);
        animator.Advance(0);
        Assert.Equal("2", animator.Current!.Name);

        static AnimatorState Looping(int number) => new()
        {
            Name = $"{number}", Conditions = [new("Activity", number)], Clip = new() { Length = 1, Loops = true },
            Behaviours = [new AnimatorActivityBehavior()],
        };
    }
}
