/*
 * Checks which screens tutorial clips open and close, and when an NPC dialog counts as shown. Play
 * puts one track into a freshly built TutorialTimeline, runs it and logs the calls to the UI
 * service in Trace, so tests compare screens and order as text. The NPC dialog test needs no
 * timeline: it links the published marks to the answer of the rules.
 */
namespace Pallmere.Game.Tests;

public sealed class DialogClipTests : ObjectStage
{
    private static readonly UiViewType Speech = UiViewTypes.Get("SpeechScreen");
    private static readonly UiViewType Help = UiViewTypes.Get("HelpScreen");

    [Fact]
    public void A_dialog_track_opens_its_own_screen_for_each_dialog()
    {
        // One clip names the help screen and the other none, yet both open the speech screen: the
        // track's view type takes precedence over the clip's.
        Play(new TimelineDialogTrack { DialogUiViewType = Speech, Clips = [new(0, Word(Help)), new(1, Word(null!))] });
        Assert.Equal([$"open {Speech}", $"open {Speech}"], Trace);

        static TimelineDialogAsset Word(UiViewType screen) => new() { DialogUiViewType = screen, Data = new() { Npc = Key.Chicken } };
    }

    [Fact]
    public void A_help_clip_closes_its_screen_unless_it_is_told_to_open_it()
    {
        Play(new TutorialTrackAsset
        {
            Clips =
            [
                new(0, new TimelineShowHelpDialogScreenAsset { UiViewType = Help, ShowUi = true }),
                new(1, new TimelineShowHelpDialogScreenAsset { UiViewType = Help }),
            ],
        });
        // Both clips name the same screen. The second leaves ShowUi unset, which means close and
        // not "do nothing".
        Assert.Equal([$"open {Help}", $"close {Help}"], Trace);
    }

    [Fact]
    public void A_characters_dialog_counts_as_shown_once_the_rules_have_its_mark()
    {
        var marks = Heard<ZoneMarkNpcDialogAsShownAction>();
        // The rule looks through the marks heard so far, so WasShown turns true only if
        // MarkAsShown publishes an action with the same key. Silo has no mark and stays false.
        RulesSay(("Player.NpcDialog.WasShown", args => marks.Exists(mark => mark.DialogKey.Equals(args[0]))));
        var dialogs = new NpcDialogService { InfoService = Services.OfType<InfoService>().Last(), MessageHub = Hub };

        dialogs.MarkAsShown(Key.Barn);
        Assert.Equal((true, false), (dialogs.WasShown(Key.Barn), dialogs.WasShown(Key.Silo)));
    }

    private void Play(TutorialTrackAsset track)
    {
        Services.Add(Answers.Of<IUiServiceWrapper>(("OpenUi", args => Note("open", args[0])), ("CloseUi", args => Note("close", args[0]))));
        Services.Add(Answers.Of<INavMeshBuilderService>(("IsNavMeshReady", static _ => true)));
        // The factory adds the timeline last, when the locator and the player are already on the
        // same object. The services above are registered before the timeline is instantiated.
        var timeline = new Template(() =>
        {
            var root = new SceneObject("Lesson");
            root.Add(new TutorialServiceLocator { QyvDialogViewType = Speech });
            root.Add(new SequencePlayer { Sequence = new() { Tracks = [track] }, UpdateMode = TimeUpdateMode.Manual });
            return root.Add<TutorialTimeline>().SceneObject;
        }).Instantiate().Get<TutorialTimeline>()!;
        timeline.Init(default, isFirstTimelineToPlayAfterGameStart: false);
        timeline.Play();
        Pass(0.5);

        object? Note(string verb, object? screen)
        {
            Trace.Add($"{verb} {screen}");
            return null;
        }
    }
}
