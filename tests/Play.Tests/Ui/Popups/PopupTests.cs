/*
 * Plays through the screens that lie over the game: error screens, notices, the loading bar, the
 * help dialog, tutorial aids and some rarely opened panels. Each test passes an iterator to
 * Player.Play, which opens screens through the game's services or publishes events, then waits,
 * clicks and reads the result. Subscriptions are made before the action they watch, since the
 * order and number of events are often the very thing checked. Where several popups are requested
 * at once, the script must close each one before the next can be awaited.
 */
namespace Pallmere.Play.Tests;

public sealed class PopupTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_error_screen_comes_and_its_button_starts_the_game_again(bool isForDevelopers)
    {
        // The feature flag has to be set at login. It decides which of the two error screens
        // opens, and both are then handled through AbstractErrorScreenView.
        Player.Play(Script, new PlaySetup
        {
            Login = login =>
                login with { OverrideFeatureFlags = new() { [nameof(GameFeatureFlags.SHOW_DEBUG_ERROR_SCREEN)] = isForDevelopers } },
        });

        IEnumerator Script(Player player)
        {
            var told = new List<string>();
            player.Services.MessageHub.Subscribe<ErrorScreenOpenedEvent>(opened => told.Add(opened.ErrorMessage), this);
            // Both errors are raised before a frame passes. Only the first may open a screen, so
            // the second text must be missing from the list compared at the end.
            foreach (var error in new[] { "The mill is stuck", "So is the saw" })
                player.Services.SystemPopupService.OpenErrorScreen(error, "at Mill.Turn()", ErrorSource.GameServer);
            yield return player.UntilOpen(isForDevelopers ? nameof(ErrorScreenView) : nameof(PublicErrorScreenView));
            // Escape must not close the error screen: its reload button is still needed below. The
            // main HUD counts as present meanwhile.
            yield return player.Escape();
            yield return player.Picture(isForDevelopers ? "error-debug" : "error");
            Assert.True(player.IsInMainHud);
            if (isForDevelopers)
            {
                Assert.StartsWith(
                    "Source: GameServer - PlayerId: 0 - Server: Offline\n", player.Screen<ErrorScreenView>().DescriptionText.Text);
            }

            // Makes the first restart fail by raising another error while it is being handled. The
            // subscription ends after one event, so the second click on the button can get through
            // to the loading screen.
            player.Services.MessageHub.SubscribeOnce<RestartGameAction>(
                _ => player.Services.SystemPopupService.OpenErrorScreen("The restart fails", "", ErrorSource.Client), this);
            yield return player.Click<AbstractErrorScreenView>("ReloadGameButton");
            yield return player.Until(() => told.Count == 2 && player.IsOpen<AbstractErrorScreenView>());
            // The button is clicked directly, because the mouse would be too slow for the restart.
            player.Screen<AbstractErrorScreenView>().ReloadGameButton.Click();
            yield return player.UntilOpen<LoadingScreen>();
            // After two error screens within a minute, the game asks whether to start a new game.
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.UntilMainHud();
            // After the successful restart an error must be able to open a screen again, so
            // earlier errors may not block it for good.
            player.Services.SystemPopupService.OpenErrorScreen("Again", "", ErrorSource.Client);
            Assert.Equal(["The mill is stuck", "The restart fails", "Again"], told);
        }
    }

    [Fact]
    public void Notices_that_come_together_are_read_one_after_the_other_and_once_each_while_they_are_true()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            const string payment = "ui.GenericNotifications.paymentError";
            string[] notices = ["ui.connection.interrupted", "ui.save.movesLost", "ui.system.noPage"];
            var popups = player.Services.SystemPopupService;
            var isPaid = false;
            // Six rounds make 18 requests, but only four popups may be read: the three notices and
            // one payment popup. Repeated requests must be dropped while an equal one is waiting
            // or open.
            foreach (var notice in notices.Concat(notices))
            {
                popups.OpenNoticePopup(notice);
                popups.OpenGenericPopup(new(BodyTextLocaKey: payment, BodyTextParameter: [122], IsSettled: () => isPaid));
                popups.OpenGenericPopup(new(BodyTextLocaKey: payment, BodyTextParameter: [41]));
            }

            // Settles the popup with parameter 122 before its turn comes, so it must be skipped.
            // The one with 41 has no IsSettled and still has to be read.
            isPaid = true;
            // The expected order is that of the first requests: first notice, payment, then the
            // other two notices. A second payment popup would stay open and keep the next wait
            // from ending.
            foreach (var notice in notices.Take(1).Append(payment).Concat(notices.Skip(1)))
            {
                yield return player.Until(() => player.IsOpen<GenericPopupView>()
                    && player.Screen<GenericPopupView>().TranslatedBodyText.Key == notice, what: notice);
                yield return player.Wait(0.5f);
                yield return player.Click<GenericPopupView>("GreenButton");
            }

            // Gives a leftover duplicate time to open before the check that none does.
            yield return player.Wait(1);
            Assert.False(player.IsOpen<GenericPopupView>());
        }
    }

    [Fact]
    public void The_loading_bar_adds_up_its_steps_and_a_download_takes_it_over()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var service = player.Services.LoadingScreenService;
            service.ShowLoadingScreen(LoadingCategory.InitialBoot);
            yield return player.UntilOpen<LoadingScreen>();
            var screen = player.Screen<LoadingScreen>();
            // The shares add up: a small step is worth 5 of 18 and a big one 8 of 18, so two small
            // and one big give 5 + 5 + 8 = 18, a full bar.
            foreach (var (
                size, share) in new[] { (LoadingTaskSize.Small, 5f / 18), (LoadingTaskSize.Small, 10f / 18), (LoadingTaskSize.Big, 1) })
            {
                // There is no yield before the assertion, so the bar must take in the event while
                // it is being published.
                player.Publish(new LoadingProgressEvent(size));
                Assert.Equal(share, screen.Progress, 0.001);
            }

            // The download starts its own count from 0, although the steps had already filled the
            // bar.
            service.ShowDownloadMode();
            Assert.Equal(0, screen.Progress);
            player.Publish(new DownloadProgressChangedEvent(0.5f, 3_000_000));
            // The figures fit megabytes of 1,048,576 bytes cut to whole numbers: 3,000,000 bytes
            // are 2.86, shown as 2, and half of them are 1.43, shown as 1.
            Assert.Superset(new HashSet<string> { "50 %", "1 MB / 2 MB" }, Texts());
            player.Publish(new DownloadProgressChangedEvent(1, 3_000_000));
            // At the end the bar is full, but no label may read "100 %".
            Assert.Equal((1, false), (screen.Progress, Texts().Contains("100 %")));

            HashSet<string> Texts() => [.. screen.SceneObject.GetAllInChildren<Label>().Select(static label => label.Text)];
        }
    }

    [Fact]
    public void The_help_dialog_turns_its_pages_and_tells_once_that_it_is_over()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            var completions = 0;
            string[] pages = ["ui.loading.hint.wheat", "ui.loading.hint.hen"];
            player.Services.MessageHub.Subscribe<DialogCompletedEvent>(_ => completions++, player);
            player.Services.UiServiceWrapper.OpenUi(
                UiViewTypes.Get(nameof(HelpDialogView)), new HelpDialogData(pages, Key.NPC_Productions_Feedmill_F));
            // Goes to the second page and back. On page 0 only Continue can be pressed, on page 1
            // only Previous, so the last page is not left by Continue.
            foreach (var (button, page) in new[] { ("Continue", 1), ("Previous", 0) })
            {
                yield return player.Click<HelpDialogView>(button);
                yield return player.Wait(0.6f);
                var dialog = player.Screen<HelpDialogView>();
                Assert.Equal((pages[page], page == 0, page == 1),
                    (dialog.DialogText.Key, dialog.Continue.Interactable, dialog.Previous.Interactable));
            }

            yield return player.Picture("help-dialog");
            // Escape ends the dialog from the first page. The count of 1 shows that turning pages
            // did not report completion and that closing did so once.
            yield return player.Escape();
            Assert.Equal((1, true), (completions, player.IsInMainHud));
        }
    }

    [Fact]
    public void The_screens_that_our_content_never_opens_work_all_the_same()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "Hens" });

        static IEnumerator Script(Player player)
        {
            var screens = player.Services.UiServiceWrapper;
            var mill = player.EntitiesOf(Key.FeedMill)[0];
            var name = UiLoca.NameOf(Key.FeedMill);
            var chosen = player.Listen<ZoneIdSelectedEvent>();
            var isPaid = false;
            screens.OpenUi(
                UiViewTypes.Get(nameof(RepairPanelView)), new RepairPanelData(mill, _ => isPaid = true, null, "ui.dialog.build"));
            yield return player.Click<RepairPanelView>(nameof(RepairPanelView.RepairButton));
            yield return player.Until(() => isPaid);
            Assert.Contains(name, Player.TextsOf(player.Screen<RepairPanelView>()));
            // Paying does not close the panel, whose texts were just read, so the script closes it
            // before going on.
            player.Screen<RepairPanelView>().Close();

            // The callout belongs to no entity. Its place comes from the mill's transform, raised
            // by 3 units.
            player.Services.GameWorldOverlayService.RegisterOverlay(
                EntityId.Invalid, player.ObjectOf(mill).Transform, GameWorldOverlayService.GameWorldOverlayType.DialogCallout,
                3 * Vector3.UnitY, new DialogCalloutOverlayView.DialogCalloutData("Rosa", "Good day!"));
            yield return player.Wait(0.5f);
            Assert.Equal(["Rosa", "Good day!"], Player.TextsOf(LoadedScenes.FindAll<DialogCalloutOverlayView>().Single()));
            // Nothing closes the callout here: it must stop running by itself. The wait also ends
            // if no callout is left at all.
            yield return player.Until(() => !LoadedScenes.FindAll<DialogCalloutOverlayView>().Any(static callout => callout.IsRunning));

            var quests = player.Screen<QuestHUDButton>().Root.Transform;
            player.Services.UIHighlightService.ShowDragIndicatorOnElement(quests, Vector2.Zero, false, false, 0, showHighlightVfx: true);
            yield return player.UntilOpen("TutorialPullView");
            player.Services.UIHighlightService.HideDragIndicator();

            player.Services.SystemPopupService.ShowOfflineIndicator();
            yield return player.UntilOpen("OfflineIndicator");
            screens.OpenUi(UiViewTypes.Get(nameof(ActiveZoneSelectionView)), new ActiveZoneSelectionViewData([new("north"), new("south")]));
            // No zone is picked before OK, so the first one offered must be chosen, and reported
            // just once.
            yield return player.Click<ActiveZoneSelectionView>("OkButton");
            Assert.Contains("north", $"{Assert.Single(chosen)}");
        }
    }

    [Fact]
    public void A_lesson_can_single_out_a_button_and_give_a_hint_that_goes_by_itself()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            var screens = player.Services.UiServiceWrapper;
            var target = player.Screen<HudProfileView>().SceneObject.GetInChildren<Button>()!;
            screens.OpenUi(
                UiViewTypes.Get(nameof(TutorialCutoutMaskView)), new TutorialCutoutMaskView.UiData(target.Rectangle, SizeDelta: new(48)));
            screens.OpenUi(UiViewTypes.Get(nameof(TutorialHintView)));
            yield return player.UntilOpen<TutorialHintView>();
            var hint = player.Screen<TutorialHintView>().Message;
            // The second text must replace the first, and each must still be there in full after
            // 1.5 seconds.
            foreach (var text in new[] { "Look up", "This is your level." })
            {
                player.Publish(new HintChangedEvent(text));
                yield return player.Wait(1.5f);
                Assert.Equal(text, hint.Text);
            }

            yield return player.Picture("cutout");
            var hole = player.Screen<TutorialCutoutMaskView>().SceneObject.GetInChildren<Cutout>()!;
            // Compares the places of hole and button on the screen: the extra size given to the
            // hole must not shift it.
            Assert.True(Vector2.Distance(Player.PlaceOf(target.SceneObject), Player.PlaceOf(hole.SceneObject)) < 1);
            // No further event is published, so the hint has to clear its own text within the 2
            // seconds allowed.
            yield return player.Until(() => hint.Text == "", seconds: 2);
        }
    }
}
