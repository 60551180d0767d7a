using Pallmere.Content.Story;
using Pallmere.Design;

namespace Pallmere.Play.Tests;

/// <summary>Tests small screenplays in the running game.</summary>
public sealed class TimelineTests
{
    private static readonly BaseCompleteCondition Never = new StateCondition(static _ => false),
        Always = new StateCondition(static _ => true);

    private static TutorialPlayableAsset Restrict =>
        new RestrictPlayerObjectInteractionAsset { Data = new() { UiInteraction = AllowedPlayerInput.Nothing } };

    [Theory]
    [InlineData(1, "abc")]
    [InlineData(2, "abbc")]
    [InlineData(3, "ababc")]
    public void A_rewind_replays_the_steps_before_its_checkpoint(int units, string expected)
    {
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            var log = new List<string>();
            var rounds = 0;
            var secondRound = new StateCondition(_ => ++rounds > 1);
            yield return player.PlayScreenplay(new Screenplay().Do(new Note(log, "a"), new Note(log, "b"))
                .Do(new TimelineCheckpointAsset { CompletionConditions = [secondRound], RewindConditions = [Always], RewindUnits = units })
                .Do(new Note(log, "c")));
            Assert.Equal(expected, string.Concat(log));
        }
    }

    [Fact]
    public void A_checkpoint_passes_with_any_whole_group_or_without_a_main_group_and_a_camera_at_rest_has_arrived()
    {
        Player.Play(static player => player.PlayScreenplay(new Screenplay()
            .Do(new TimelineCheckpointAsset { OrCompletionConditions = [Never] })
            .Do(new TimelineCheckpointAsset { CompletionConditions = [Always, Never], OrCompletionConditions3 = [Always, null] })
            .Do(new TimelineCameraControlAsset { TargetEntity = DesignIds.Of("Home/Barn"), Setting = new() { MoveInstant = true } })
            .Until(new CameraMovementCompleteCondition())));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_clip_or_condition_that_throws_ends_the_cinematic_and_frees_the_player(bool isClip)
    {
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            player.Expect("counts as finished");
            var log = new List<string>();
            var polls = 0;
            var screenplay = new Screenplay().Do(Restrict);
            if (isClip)
                screenplay.Do(new TriggerAnimationOnAnimatorAsset { AnimationTrigger = "Dance", Reference = DesignIds.Of("Home/Welcome") });
            else
                screenplay.Until(new StateCondition(_ => ++polls > 3 ? throw new InvalidOperationException() : false));
            yield return player.PlayScreenplay(screenplay.Do(new Note(log, "after")));
            Assert.Equal((0, false), (log.Count, player.Services.InputRestrictionService.HasActiveInputRestrictions()));
        }
    }

    [Fact]
    public void What_the_last_cinematic_leaves_behind_is_undone()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill" });

        static IEnumerator Script(Player player)
        {
            var button = new UiReferenceKey(Key.UIQuestButton);
            var snapping = AbstractGridModeState.MaxSnappingDistance;
            yield return player.PlayScreenplay(new Screenplay()
                .Do(Restrict, new TimelineUICutoutAsset { Reference = button }, new TimelineFadeToBlackAsset { Duration = 0 })
                .Wait(0.5f)
                .Do(new TutorialBuildModeAsset()));
            yield return player.Wait(1);
            Assert.Equal(
                (false, false, false, snapping),
                (player.Services.InputRestrictionService.HasActiveInputRestrictions(), player.IsOpen<TutorialCutoutMaskView>(),
                    player.Screen<CinematicFadeToBlackView>().Visible, AbstractGridModeState.MaxSnappingDistance));
        }
    }

    [Fact]
    public void A_cinematic_whose_entity_never_comes_is_given_up_after_half_a_minute()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var log = new List<string>();
            var start = Time.Now;
            yield return player.PlayScreenplay(
                new Screenplay().Do(new Note(log, "played"), new TutorialFadeObjectAsset { EntityId = DesignIds.Of("Home/SailLoft") }));
            Assert.Empty(log);
            Assert.InRange(Time.Now - start, 30, 31);
        }
    }

    [Fact]
    public void A_checkpoint_can_wait_for_the_cells_under_what_is_being_placed()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill" });

        static IEnumerator Script(Player player)
        {
            yield return player.PickToBuild(Key.FarmPlot);
            var stage = player.CurrentStage;
            var place = Player.Preview!.Transform.Position;
            var cell = player.Services.ZoneInfoService.Stage.Location.GetCellFromWorldPosition(stage, place.X, place.Z, true);
            yield return player.PlayScreenplay(new Screenplay()
                .Until(new GridCellsOccupiedCondition(stage, cell, cell))
                .Until(CombinedCondition.Not(new GridCellsOccupiedCondition(stage, cell, cell with { X = cell.X + 5 }))));
        }
    }

    private sealed class Note(List<string> log, string text) : TutorialPlayableAsset<Note.Behaviour>
    {
        private void Write() => log.Add(text);

        internal sealed class Behaviour : TutorialPlayableBehaviour<Note>
        {
            protected override void OnEnter() => Clip.Write();
        }
    }
}
