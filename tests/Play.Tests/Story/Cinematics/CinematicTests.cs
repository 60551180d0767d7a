using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class CinematicTests : IDisposable
{
    private static readonly ZoneTypeEntityTouple Intro = new(IntroBusCinematic);

    private IZoneKeyToGroupMap? _groups;

    public void Dispose() => ZoneKeyLookUp.GroupCache = _groups ?? ZoneKeyLookUp.GroupCache;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_cut_scene_hides_the_hud_a_lesson_keeps_it_and_both_can_be_skipped(bool isInGame)
    {
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            var service = player.Services.CinematicService;
            var completions = 0;
            var film = new Template(() => new SceneObject("Film").Add<Film>().SceneObject).Prototype.Get<Film>();
            service.AssetService = Bent.Of(
                service.AssetService,
                ("LoadAsset", call => Answer(call[2], new CinematicViewType { PrefabAssetReference = new() { GUID = "Film" } })),
                ("LoadAssetReference", call => Answer(call[1], film)));
            service.LastTutorialTimeline = Intro.ZoneType;
            player.Services.MessageHub.Subscribe<CinematicTutorialCompleteEvent>(_ => completions++, this);
            Schedule(player, isInGame);
            yield return player.UntilOpen<CinematicSkipButtonView>();
            player.Publish(new CinematicMovieStripesView.ActivateMovieStripesAction(!isInGame));
            player.Publish(new ZoneCinematicFinishedEvent(new ZoneTypeEntityTouple(Tut000Cinematic)));
            // A tutorial that doesn't restrict the player accepts the back key, and a film doesn't.
            if (!isInGame)
                yield return player.Escape();
            yield return player.Wait(0.5f);
            yield return player.Picture(isInGame ? "lesson" : "cut-scene");
            Assert.True(service.IsCinematicPlaying());
            Assert.Equal((isInGame, false), (player.IsOpen<HudProfileView>(), player.IsOpen<ExitGameView>()));

            yield return player.Click<CinematicSkipButtonView>("Button");
            yield return player.UntilMainHud();
            Assert.Equal((false, false, 1), (service.IsCinematicPlaying(), player.IsOpen<CinematicSkipButtonView>(), completions));
            Assert.Empty(LoadedScenes.FindAll<Film>());
        }

        static object? Answer(object? callback, object? asset) => ((Delegate)callback!).DynamicInvoke(asset);
    }

    [Fact]
    public void A_cinematic_that_cannot_be_loaded_is_finished_and_the_hud_returns()
    {
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            player.ExpectWarning("Missing Asset");
            player.Expect("can't be loaded, and counts as finished");
            Schedule(player, isInGame: false);
            yield return player.Until(() => !player.Services.CinematicService.HasPendingCinematic());
            yield return player.UntilMainHud();
        }
    }

    [Fact]
    public void A_fade_takes_the_time_of_the_way_that_is_left_and_ends_the_one_before()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilOpen<CinematicFadeToBlackView>();
            var fade = player.Screen<CinematicFadeToBlackView>();
            var ended = 0;
            var activity = Answers.Of<IStateChartDoActivity>((nameof(IStateChartDoActivity.Complete), _ => ++ended > 0));
            player.Publish(new ActivateCinematicFadeToBlackAction(false, FadeFromCurrentAlpha: true));
            Assert.False(fade.Visible, "The window turns black after the first lesson since the start.");
            player.Publish(new ActivateCinematicFadeToBlackAction(true, TotalDurationOverwrite: 2, DoActivity: activity));
            yield return player.Wait(1);
            Assert.Equal(0.5, fade.CanvasGroup.Alpha, 0.1);
            player.Publish(new ActivateCinematicFadeToBlackAction(false, FadeFromCurrentAlpha: true, DoActivity: activity));
            Assert.Equal((1, 1f), (ended, fade.CanvasGroup.Alpha));
            yield return player.Wait(0.6f);
            Assert.Equal((2, false), (ended, fade.Visible));
            player.Publish(new ActivateCinematicFadeToBlackAction(true, TotalDurationOverwrite: 0, DoActivity: activity));
            Assert.Equal((3, true), (ended, fade.Visible));
        }
    }

    /// <summary>Schedules the intro, with the settings of the test instead of those in the shipped design.</summary>
    private void Schedule(Player player, bool isInGame)
    {
        var groups = _groups = ZoneKeyLookUp.GroupCache;
        ZoneKeyLookUp.GroupCache = Bent.Of(groups, (nameof(IZoneKeyToGroupMap.TryGetGroups), call =>
        {
            var key = (Key)call[0]!;
            call[1] = key == Intro.ZoneType ? [ZoneTypeNames.Group.Cinematic] : groups.TryGetGroups(key, out var real) ? real : null;
            return call[1] != null;
        }));
        var info = player.Services.ZoneInfoService;
        var isPending = true;
        var schedule = Bent.Of(
            info.Player.Cinematic,
            (nameof(IZoneCinematicInfo.TryGetNextPendingCinematic), call => (call[0] = Intro) != null && isPending),
            (nameof(IZoneCinematicInfo.IsInGameCinematic), _ => isInGame),
            (nameof(IZoneCinematicInfo.IsUnSkippableCinematic), _ => false),
            (nameof(IZoneCinematicInfo.IsAbortPlayerInteractionWhenStartingCinematic), _ => true),
            (nameof(IZoneCinematicInfo.GetSyncId), _ => EntityId.Invalid));
        info.Player = Bent.Of(info.Player, (nameof(IZonePlayerInfo.Cinematic), _ => schedule));
        player.Services.MessageHub.Subscribe<ZoneCinematicFinishedEvent>(finished => isPending &= finished.Cinematic != Intro, player);
        player.Publish(new ZoneCinematicScheduledEvent(Intro.ZoneType));
    }

    private sealed class Film : Component, ICinematicTimeline
    {
        [Install] public IMessageHubService MessageHub = null!;

        private ZoneTypeEntityTouple _id;

        public void Init(ZoneTypeEntityTouple cinematicId, bool isFirstTimelineToPlayAfterGameStart) => _id = cinematicId;

        public void Play() => MessageHub.Subscribe<TutorialTimeline.FastForwardCinematicAction>(
            _ => MessageHub.Publish(new ZoneCinematicFinishedAction { Cinematic = _id }), this);

        public void TriggerUnloadTimeline() => MessageHub.UnsubscribeAll(this);
    }
}
