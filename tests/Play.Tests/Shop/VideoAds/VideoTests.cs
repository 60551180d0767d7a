/*
 * Plays through the places where the game offers a reward for a video: the balloon, the potion
 * wagon, the energy alarm, the order board and the compost drum. Each test hands the player a
 * script whose yielded steps run one after another. A typical script opens an offer, clicks its
 * watch button, lets Watch sit through the film and compares amounts with those read beforehand.
 * OpenBalloon and HasLanded serve the balloon tests. Wait lets seconds pass in the running game,
 * while Skip jumps over minutes, hours or days.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class VideoTests
{
    /// <summary>
    /// Common start of these tests. Those that need another save, locale or platform copy it by a
    /// with expression, so this instance stays as it is.
    /// </summary>
    private static readonly PlaySetup WithVideos = new() { AfterQuest = "MendWindmill", Level = 11 };

    private static EntityId Balloon => EntityIdConstants.VideoAdBalloon;

    /// <summary>
    /// Follows the balloon through a film left early, a paid film, a dismissal and two views
    /// published without a film, until it stays away and returns a day later.
    /// </summary>
    [Fact]
    public void The_balloon_pays_once_for_a_whole_film_and_comes_back_until_the_days_cap()
    {
        Player.Play(Script, WithVideos);

        static IEnumerator Script(Player player)
        {
            var coins = player.AmountOf(SoftCurrency);
            yield return OpenBalloon(player, picture: "video-balloon");
            yield return player.Picture("video-parcel");
            yield return player.Click<VideoAdChestView>("WatchAdButton");
            yield return player.UntilOpen<FilmView>();
            yield return player.Wait(1.5f);
            yield return player.Picture("video-film");
            // The window is minimized for the full length of a film. Escaping right after the
            // restore must still count as leaving early, so time spent minimized doesn't earn the
            // reward.
            player.Robot.Minimize();
            yield return player.Wait(FilmReel.Seconds);
            player.Robot.Restore();
            yield return player.Wait(0.2f);
            yield return player.Escape();
            yield return player.UntilClosed<VideoAdOverlayView>();
            // The chest is still open and the coins are unchanged, so the same offer can be tried
            // again without another landing.
            Assert.Equal((true, coins), (player.IsOpen<VideoAdChestView>(), player.AmountOf(SoftCurrency)));

            yield return player.Click<VideoAdChestView>("WatchAdButton");
            yield return Watch(player);
            yield return player.ClaimRewards();
            Assert.Equal((coins + 120, false), (player.AmountOf(SoftCurrency), HasLanded));

            yield return player.Skip(TimeSpan.FromMinutes(31));
            yield return OpenBalloon(player);
            // Dismissing the chest also sends the balloon away, though nothing was watched.
            yield return player.Click<VideoAdChestView>("DismissChestButton");
            yield return player.Wait(1);
            Assert.False(HasLanded);

            // With left at 2 and 1 the balloon is back after 31 minutes and a view is published.
            // At 0 the same pause brings none: one film, one dismissal and two published views
            // have used up the day.
            for (var left = 2; left >= 0; left--)
            {
                yield return player.Skip(TimeSpan.FromMinutes(31));
                Assert.Equal(left > 0, HasLanded);
                if (left > 0)
                    player.Services.VideoAdsService.PublishVideoAdWatchedAction(Balloon, EntityId.Invalid);
            }

            yield return player.Skip(TimeSpan.FromDays(1));
            yield return player.Until(() => HasLanded);
        }
    }

    /// <summary>
    /// The restart comes while the reward screen is open and unclaimed. The 120 coins must be there
    /// afterwards, and the balloon must be gone, so the view counts as well as the pay.
    /// </summary>
    [Fact]
    public void A_whole_film_pays_though_the_game_is_closed_before_the_reward_is_claimed()
    {
        Player.PlayOnline(Script, WithVideos);

        static IEnumerator Script(Player player)
        {
            var coins = player.AmountOf(SoftCurrency);
            yield return OpenBalloon(player);
            yield return player.Click<VideoAdChestView>("WatchAdButton");
            yield return Watch(player);
            yield return player.UntilOpen<RewardScreenView>();
            yield return player.Restart();
            yield return player.UntilMainHud();
            Assert.Equal((coins + 120, false), (player.AmountOf(SoftCurrency), HasLanded));
        }
    }

    /// <summary>
    /// Picking a decoration to build removes the balloon and cancelling brings it back. After
    /// travelling to another stage it must not appear.
    /// </summary>
    [Fact]
    public void The_balloon_makes_way_for_building_work_and_follows_to_no_other_stage()
    {
        Player.Play(Script, WithVideos);

        static IEnumerator Script(Player player)
        {
            yield return player.Until(() => HasLanded);
            var place = player.ObjectOf(Balloon).Transform.Position;
            // The landing place has to be near the farmer without being on top of them: at least
            // 2.5 and at most 12 units away.
            Assert.InRange(Vector3.Distance(place, player.FarmerPlace), 2.5f, 12);
            yield return player.PickToBuild(NewKeys.Deco_Barrel);
            Assert.False(HasLanded);
            yield return player.Escape();
            yield return player.Until(() => HasLanded);

            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return player.Wait(1);
            Assert.False(HasLanded);
        }
    }

    /// <summary>
    /// First breaks a film by an injected failure, then watches four whole ones, which end in a
    /// cooldown that lasts until a day has been skipped.
    /// </summary>
    [Fact]
    public void The_wagon_pays_no_broken_film_serves_its_row_of_rewards_and_closes_until_the_next_day()
    {
        Player.Play(Script, WithVideos);

        static IEnumerator Script(Player player)
        {
            var wagon = EntityIdConstants.PotionWagon;
            var diamonds = player.AmountOf(HardCurrency);
            yield return player.LookAt(player.ObjectOf(wagon).Transform.Position);
            yield return player.Picture("video-wagon");
            yield return player.Open<VideoAdCampaignView>(wagon);
            var screen = player.Screen<VideoAdCampaignView>();
            // Listening starts before the click so that the failure is caught. Error 509 is then
            // injected by calling the mediator through its listener interface while the film is
            // open.
            var failures = player.Listen<ZoneVideoAdErrorOccuredEvent>();
            yield return player.Click(screen.WatchButton);
            yield return player.UntilOpen<FilmView>();
            ((IAdMediationListener)player.Services.VideoAdsMediatorService).OnFailed(509, "The reel tore.");
            yield return player.Wait(0.5f);
            yield return player.Escape();
            yield return player.UntilClosed<VideoAdOverlayView>();
            // The button must become usable again after the failure, or the first click of the
            // loop below would have no effect.
            yield return player.Until(() => screen.WatchButton.Interactable);
            Assert.Equal(509, Assert.Single(failures).ErrorCode);

            for (var watched = 0; watched < 4; watched++)
            {
                // Expected animator states by slot: 1 for those already watched, 0 for the current
                // one, 2 for those to come. With watched at 1 that is 1, 0, 2, 2. The first pass
                // expects 0, 2, 2, 2, which also shows that the broken film didn't advance the
                // row.
                Assert.Equal(
                    Enumerable.Range(0, 4).Select(slot => slot < watched ? 1 : slot > watched ? 2 : 0),
                    screen.RewardComponents.Select(item => item.Animator.GetInteger(Animator.HashOf("States"))));
                if (watched == 2)
                    yield return player.Picture("video-wagon-screen");
                yield return player.Click(screen.WatchButton);
                yield return Watch(player);
                // The button is locked straight after a film. The wait gives the screen time to
                // move on to the next reward before the next pass reads the states.
                Assert.False(screen.WatchButton.Interactable);
                yield return player.Wait(2.3f);
            }

            Assert.Equal((diamonds + 2, true), (player.AmountOf(HardCurrency), screen.CampaignCooldownContainer.ActiveSelf));
            yield return player.Picture("video-wagon-closed");
            yield return player.Escape();
            yield return player.UntilMainHud();
            yield return player.Wait(1);
            yield return player.Picture("video-wagon-shut");
            Assert.Null(player.BubbleOf(wagon, GameWorldOverlayService.GameWorldOverlayType.VideoAdBlimp));
            yield return player.Skip(TimeSpan.FromDays(1));
            Assert.NotNull(player.BubbleOf(wagon, GameWorldOverlayService.GameWorldOverlayType.VideoAdBlimp));
        }
    }

    /// <summary>
    /// Lowers the energy, checks when the alarm starts and stops, takes its reward and at last
    /// shows that plenty of energy keeps it silent.
    /// </summary>
    [Fact]
    public void The_energy_alarm_rings_for_ten_seconds_and_again_after_its_pause_also_on_a_save_without_its_timers()
    {
        Player.Play(Script, WithVideos with { NewGame = FromBeforeTheVideos });

        // Removes the video records and the video process from the save, so the game has to start
        // the alarm without finding either of them.
        static void FromBeforeTheVideos(ZoneStateContainer save)
        {
            save.Player.VideoAds.Clear();
            save.Stages[0].ProcessData.RemoveAll(process => process.EntityId == EntityIdConstants.VideoAdsProcessEntityId);
        }

        static IEnumerator Script(Player player)
        {
            var alarm = player.Screen<EnergyBarHudView>().SceneObject.GetInChildren<VideoAdEnergyAlarmView>()!;
            // Deducting the amount less 20 leaves exactly 20 energy, whatever the save began with.
            player.Arrange(game => game.EnergyLogic.DeductEnergy(player.AmountOf(Energy) - 20));
            yield return player.Skip(TimeSpan.FromSeconds(10));
            Assert.False(IsRinging());
            yield return player.Until(IsRinging);
            yield return player.Skip(TimeSpan.FromSeconds(4));
            // The circle must be about half full at this moment; the tolerance accepts 0.45 to
            // 0.55.
            Assert.Equal(0.5f, alarm.CooldownCircleImage.FillAmount, tolerance: 0.05f);
            yield return player.Picture("video-alarm");
            // After 19 minutes the alarm is still silent; one minute more and its button can be
            // clicked, so the pause is about twenty minutes.
            yield return player.Skip(TimeSpan.FromMinutes(19));
            Assert.False(IsRinging());

            yield return player.Skip(TimeSpan.FromMinutes(1));
            // Read after the skips, so that energy gained in the meantime isn't mistaken for part
            // of the reward of 15.
            var energy = player.AmountOf(Energy);
            yield return player.Click(alarm.WatchButton);
            yield return Watch(player);
            yield return player.ClaimRewards();
            Assert.Equal((energy + 15, false), (player.AmountOf(Energy), IsRinging()));

            player.Arrange(static game => game.EnergyLogic.AddEnergy(500, default));
            // The same twenty minutes that ended the pause before pass again, so silence now comes
            // from the high energy and not from the pause.
            yield return player.Skip(TimeSpan.FromMinutes(20));
            yield return player.Wait(1);
            Assert.False(IsRinging(), "Energy is offered to a player who has more than enough.");

            bool IsRinging() => alarm.WatchButton.SceneObject.ActiveSelf;
        }
    }

    /// <summary>
    /// Brings up the alarm in a wider window and then narrows it, so the layout has to adapt while
    /// the button is already showing.
    /// </summary>
    [Fact]
    public void In_a_window_made_slim_the_energy_alarm_is_in_view_and_covers_no_button()
    {
        Player.Play(Script, WithVideos);

        static IEnumerator Script(Player player)
        {
            player.Robot.Resize(1000, 1280);
            yield return player.Settle();
            var alarm = player.Screen<EnergyBarHudView>().SceneObject.GetInChildren<VideoAdEnergyAlarmView>()!.WatchButton;
            player.Arrange(game => game.EnergyLogic.DeductEnergy(player.AmountOf(Energy) - 20));
            yield return player.Until(() => alarm.SceneObject.ActiveSelf);
            player.Robot.Resize(720, 1280);
            yield return player.Settle();
            yield return player.Wait(1);
            yield return player.Picture("video-alarm-slim");
            Assert.True(Player.IsInWindow(alarm.Rectangle));
            // Compares the button's area with that of the dock slots at the left and right edges;
            // slots in other places are not checked.
            Assert.DoesNotContain(
                player.Services.HudDock.Slots.Where(static slot => slot.Place is HudPlace.Left or HudPlace.Right),
                slot => Player.AreaOf((Rectangle)slot.Transform).Overlaps(Player.AreaOf(alarm.Rectangle)));
        }
    }

    [Fact]
    public void The_order_board_and_the_compost_drum_each_offer_a_video_and_then_pause()
    {
        // The German offer is long and must leave the notes their width.
        Player.Play(Script, WithVideos with
        {
            Configure = static _ => Preferences.SetString(LocalizationServiceWrapper.LocaleKey, nameof(Locale.de_DE)),
        });

        static IEnumerator Script(Player player)
        {
            var coins = player.AmountOf(SoftCurrency);
            var fertilizer = player.AmountOf(Fertilizer);
            yield return player.Open<TaskboardView>(DesignIds.Of("Home/Orderboard"));
            var board = player.Screen<TaskboardView>();
            // Single fails unless exactly one visible order carries a video. That order must not
            // be selected at first, so the click below really changes the selection.
            var note = board.Orders.Single(order => order.SceneObject.ActiveSelf && order.OrderVideoAd.ActiveSelf);
            Assert.NotEqual(note.SlotIndex, board.SelectedSlotIndex);
            // Measured before the video note is selected, to compare with the width once the long
            // offer is shown beside the notes.
            var width = WidthOfNotes();
            yield return player.Click(note.SceneObject);
            yield return player.Picture("video-order");
            Assert.Equal(width, WidthOfNotes());
            var video = board.SceneObject.GetInChildren<TaskBoardVideoAdView>()!;
            yield return player.Click(video.WatchVideoAdButton);
            yield return Watch(player);
            yield return player.ClaimRewards();
            yield return player.Wait(1.5f);
            yield return player.Picture("video-order-pause");
            // The reward is 100 coins, and the watch button disappears for the pause while the
            // board is still open.
            Assert.Equal((coins + 100, false), (player.AmountOf(SoftCurrency), video.WatchVideoAdButton.SceneObject.IsActive));
            yield return player.Escape();
            yield return player.UntilMainHud();

            var drum = DesignIds.Of("Home/CompostDrum");
            yield return player.Open<ConversionScreenView>(drum);
            yield return player.Wait(1);
            yield return player.Picture("video-drum");
            yield return player.Click<ConversionScreenView>("WatchVideoAdButton");
            yield return Watch(player);
            yield return player.ClaimRewards();
            Assert.Equal(fertilizer + 1, player.AmountOf(Fertilizer));
            yield return player.UntilMainHud();
            yield return player.Open<ConversionScreenView>(drum);
            // The drum is opened anew, so the pause must outlast the screen on which the video was
            // watched.
            Assert.True(player.Screen<ConversionScreenView>().CooldownTimerRect.ActiveSelf);

            float WidthOfNotes() => ((Rectangle)board.Notes.Transform).Size.X;
        }
    }

    /// <summary>
    /// Runs against a server with verification and consent switched on. Consent is first put off
    /// and denied, then cleared and granted, and the reward must reach both the client and the
    /// server.
    /// </summary>
    [Fact]
    public void Where_the_server_verifies_it_pays_and_on_a_phone_the_consent_comes_first()
    {
        Player.PlayOnline(Script, WithVideos with { Platform = PlatformKind.Android }, static server =>
            server.World.Flags["VIDEO_ADS_S2S_VERIFICATION"] = server.World.Flags["CMP_FRAMEWORK"] = true);

        static IEnumerator Script(Player player)
        {
            var coins = player.AmountOf(SoftCurrency);
            yield return player.UntilConnected();
            yield return OpenBalloon(player);
            yield return AskAndWaitForConsentCard();
            yield return player.Escape();
            yield return player.UntilClosed<ConsentView>();
            // Escaping the card leaves the question open, so it is called up again through the
            // service and denied. No video may open after that.
            player.Services.ConsentManagementService.OpenConsentLayer();
            yield return player.UntilOpen<ConsentView>();
            yield return player.Wait(0.5f);
            yield return player.Click<ConsentView>("DenyButton");
            yield return player.Wait(1);
            Assert.False(player.IsOpen<VideoAdOverlayView>());

            // The answer is cleared on the client and in the server's account before the restart,
            // so that the next watch click asks for consent again.
            player.Services.ConsentManagementService.ResetConsentLocallyAndReInitializeService();
            player.Server.Account.Consent = null;
            yield return player.Restart();
            yield return player.UntilConnected();
            yield return OpenBalloon(player);
            yield return AskAndWaitForConsentCard();
            yield return player.Click<ConsentView>("AllowButton");
            yield return Watch(player);
            yield return player.Until(player.IsOpen<RewardScreenView>);
            yield return player.ClaimRewards();
            // The server's amount can be compared once the client's actions have been delivered;
            // before that it may lag behind the client's.
            yield return player.UntilDelivered();
            Assert.Equal(coins + 120, player.AmountOf(SoftCurrency));
            Assert.Equal(coins + 120, player.Server.Farm.Zone.SoftCurrencyLogic.GetAmount());

            // With no answer given, the watch button leads to the consent card instead of the
            // film.
            IEnumerator AskAndWaitForConsentCard()
            {
                yield return player.Click<VideoAdChestView>("WatchAdButton");
                yield return player.UntilOpen<ConsentView>();
                yield return player.Wait(0.5f);
            }
        }
    }

    /// <summary>
    /// Searches the loaded scenes anew at each call, so it can be polled. A balloon counts as
    /// landed as soon as its view exists.
    /// </summary>
    private static bool HasLanded => LoadedScenes.FindAll<BalloonView>().Any();

    /// <summary>
    /// Needs a balloon that is due, or the first wait doesn't end. The further 2.5 seconds let it
    /// come to rest before the picture and the click.
    /// </summary>
    private static IEnumerator OpenBalloon(Player player, string? picture = null)
    {
        yield return player.Until(() => HasLanded);
        yield return player.Wait(2.5f);
        if (picture != null)
            yield return player.Picture(picture);
        yield return player.Open<VideoAdChestView>(Balloon);
    }

    /// <summary>
    /// Call it after the click on a watch button. It waits for the film to open, sits through all
    /// but its last second and then waits for the overlay to close by itself, so the reward isn't
    /// lost by leaving early.
    /// </summary>
    private static IEnumerator Watch(Player player)
    {
        yield return player.UntilOpen<FilmView>();
        yield return player.Wait(FilmReel.Seconds - 1);
        yield return player.UntilClosed<VideoAdOverlayView>();
    }
}
