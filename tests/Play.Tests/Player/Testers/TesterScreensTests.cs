/*
 * Covers the screens meant for testers: the login screen with its ready-made accounts, the menu
 * that stores game states on the server, and the dialog that asks for a cheat's parameters. The
 * first test plays from a shipped save and then examines the four shipped saves directly, without
 * a screen. The second goes through saving, loading and deleting one named state. The third opens
 * the parameter dialog once per kind of widget and compares the value it hands over.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class TesterScreensTests
{
    [Fact]
    public void The_login_screen_starts_on_a_shipped_save_and_sets_the_devices_own_aside()
    {
        Player.Play(Script, OnlinePlayTests.WithWheat with { Settings = "\"showLoginScreen\": true", WaitsForGame = false });

        static IEnumerator Script(Player player)
        {
            // Read before an account is chosen, as the shipped save will take this file's place;
            // the copy set aside is compared with it below.
            var own = File.ReadAllText(Player.SavePath);
            yield return player.UntilOpen<LoginScreen>();
            yield return player.Wait(0.5f);
            var options = player.Screen<LoginScreen>().Options;
            Assert.Equal((8, 98), (options.AccountSelectionDropdown.Options.Count, options.LevelSelectionDropdown.Options.Count));
            yield return player.Choose(options.AccountSelectionDropdown, "Create New Account (Skip Tutorial)");
            Assert.True(options.LevelSelectionDropdown.Interactable);
            yield return player.Choose(options.AccountSelectionDropdown, "Offline Before Stage 1");
            // The level can be chosen for a new account but not for a shipped save, which brings
            // its own progress.
            Assert.False(options.LevelSelectionDropdown.Interactable);
            yield return player.Picture("login-screen");

            yield return player.Click<LoginScreen>("PlayButton");
            yield return player.Until(() => player.IsInActiveZone);
            yield return player.Wait(2);
            yield return player.Picture("before-stage-1");
            Assert.True(player.Zone.Quests.IsQuestStarted(Design.DesignIds.Of("Home/SetOut")));
            Assert.Equal(own, File.ReadAllText(Player.SavePath + ".kept1"));

            var saves = Enumerable.Range(1, 4).Select(number => PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(
                BuiltInResources.Find<TextAsset>($"IncludedOfflineSaveStates/before_stage_{number}")!.Text)!).ToList();
            EntityId[] stages =
                [EntityIdConstants.StageC1S1, EntityIdConstants.StageC1S2, EntityIdConstants.StageC1S3, EntityIdConstants.StageC1S4];
            foreach (var (index, save) in saves.Index())
            {
                // Each save holds just the stages before its own: the first holds none, and the
                // third, at index 2, holds C1S1 and C1S2.
                Assert.Equal(stages[..index], stages.Where(stage => save.GetStage(stage) != null));
                var game = StorySaves.Simulate(save, stages[..index]);
                Assert.True(game.UnlockLogic.IsFeatureUnlocked(Key.WorldMapFeature));
                Assert.True(game.StageLogic.IsStageUnlocked(stages[index]));
                var landmarks = game.VisualProgressionBuildingLogic;
                // The landmarks of the earlier stages must be finished, while the one of the
                // coming stage must have a next step that costs nothing.
                Assert.DoesNotContain(stages[..index].Select(landmarks.GetProgressionBuilding), landmarks.IsUnderConstruction);
                Assert.Empty(landmarks.GetNextStepCost(landmarks.GetProgressionBuilding(stages[index])));
            }

            yield return player.Restart();
            yield return player.UntilOpen<LoginScreen>();
            yield return player.Wait(0.2f);
            // The login screen comes up again after a restart, with the account that was last
            // chosen still selected.
            Assert.Equal(PredefinedAccounts.OfflineBeforeStage1, player.Screen<LoginScreen>().Options.GetSelectedPredefinedAccount());
        }
    }

    [Fact]
    public void A_state_is_saved_under_a_name_loaded_and_deleted()
    {
        Player.PlayOnline(Script, OnlinePlayTests.WithWheat);

        static IEnumerator Script(Player player)
        {
            yield return Open<GameStateCheatMenuView>(player);
            // Nothing has been saved yet, so these two clicks must do nothing and leave the menu
            // open for the steps that follow.
            yield return player.Click<GameStateCheatMenuView>("LoadButton");
            yield return player.Click<GameStateCheatMenuView>("DeleteButton");
            yield return player.Fill(player.Screen<GameStateCheatMenuView>().SaveStateNameInput, "nine wheat");
            yield return player.Picture("state-templates");
            yield return player.Click<GameStateCheatMenuView>("SaveButton");
            yield return player.UntilClosed<GameStateCheatMenuView>();

            // Changes the wheat after saving, so that finding 9 again can only come from the saved
            // state.
            OnlinePlayTests.SellOneWheat(player);
            yield return player.UntilDelivered();
            yield return Open<GameStateCheatMenuView>(player);
            // Loading a state restarts the game, so the click is handed over to be waited for as a
            // restart.
            yield return player.RestartingBy(player.Click<GameStateCheatMenuView>("LoadButton"));
            Assert.Equal(9, player.AmountOf(Wheat));

            yield return Open<GameStateCheatMenuView>(player);
            yield return player.Click<GameStateCheatMenuView>("DeleteButton");
            yield return player.Wait(0.5f);
            Assert.Empty(player.Screen<GameStateCheatMenuView>().SavedStatesDropDown.Options);
            // Delete was clicked twice in this test, but only the click with a saved state behind
            // it may reach the server.
            Assert.Single(player.Server.RequestsTo("/dev/state-templates/remove"));
        }
    }

    [Fact]
    public void A_cheat_gets_what_its_widget_holds()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            // Collects what the dialog hands over. All the rounds share it, so Execute empties it
            // after each check.
            List<object> values = [];
            yield return Ask<IntWidget>(_ => null);
            // A text that isn't a number must neither close the dialog nor hand over a value. The
            // second attempt shows this: -12 is the only value received, with the spaces around it
            // ignored.
            yield return player.Fill(Widget<IntWidget>(), "many");
            yield return player.Click<CheatParametersDialogView>("ExecuteButton");
            yield return player.Fill(Widget<IntWidget>(), " -12 ");
            yield return Execute(-12);

            yield return Ask<ZoneTypeWidget>(_ => new List<ZoneTypeWidget.ZoneTypeCheatSelector> { new(Wheat), new(Eggs, " (fresh)") });
            // The search ignores case and also covers the text after the name, so only the eggs
            // remain and are taken without a further choice.
            yield return player.Fill(Widget<ZoneTypeWidget>(), "FRESH");
            yield return Execute(new ZoneTypeWidget.ZoneTypeCheatSelector(Eggs, " (fresh)"));

            QuestWidget.QuestCheatSelector Quest(string name) => new(new QuestText { EntityId = Design.DesignIds.Of($"Home/{name}"), StringValue = "A" });
            // The widget passes its toggle's state when it asks for data: switched on, it gets
            // only Sow, otherwise both quests.
            yield return Ask<QuestWidget>(
                hereOnly => new List<QuestWidget.QuestCheatSelector>(hereOnly is true ? [Quest("Sow")] : [Quest("Sow"), Quest("Bread")]));
            yield return player.Fill(Widget<QuestWidget>(), "bread");
            // Bread is not among the current stage's quests, so the search finds nothing until the
            // toggle is switched off and the data is asked for again. The search text has to
            // survive that.
            Assert.Empty(Widget<QuestWidget>().QuestDropdown.Options);
            yield return player.Click(Widget<QuestWidget>().CurrentStageOnlyToggle);
            yield return player.Picture("cheat-parameters");
            yield return Execute(Quest("Bread"));

            yield return Ask<RiftSelectionWidget>(
                _ => new RiftSelectionWidget.Options([new(Stones, "Cave")], [new(Wheat, "A"), new(Eggs, "B")]));
            // Executed without touching a dropdown, so the defaults count: the first rift, and two
            // different entries for the other two values.
            yield return Execute(new RiftSelectionWidget.Selection(Stones, Wheat, Eggs));

            List<ZoneKeyFilterEntityIdWidget.Option> options =
                [new(Wheat, "Wheat", new(1), "Plot", 0), new(Eggs, "Eggs", new(2), "Hen", 0)];
            yield return Ask<ZoneKeyFilterEntityIdWidget>(_ => options);
            // Filtering by type leaves a single option, which Execute then hands over.
            yield return player.Choose(Widget<ZoneKeyFilterEntityIdWidget>().DropDownZoneTypeFilter, "Eggs");
            yield return Execute(options[1]);

            yield return Ask<EntityIdWidget>(_ => new List<EntityIdWidget.EntityIdSelector> { new(new(1), "Barn"), new(new(2), "Silo") });
            yield return player.Choose(Widget<EntityIdWidget>().DropDown, "Silo");
            yield return Execute(new EntityIdWidget.EntityIdSelector(new(2), "Silo"));

            T Widget<T>() where T : Component => player.Screen<CheatParametersDialogView>().SceneObject.GetInChildren<T>()!;

            // The widget's type selects what the dialog shows. The dialog asks for its data
            // through the callback, which answers at once, and the value executed goes to values.
            IEnumerator Ask<T>(Func<object?, object?> data) => Open<CheatParametersDialogView>(
                player, new CheatParametersUiData(
                    typeof(T).Name, "Choose one", values.Add, (asked, answer) => answer(data(asked)), null, typeof(T)));

            IEnumerator Execute(object expected)
            {
                yield return player.Click<CheatParametersDialogView>("ExecuteButton");
                yield return player.UntilClosed<CheatParametersDialogView>();
                // Exactly one value may have arrived; clearing it afterwards keeps the next round
                // from seeing two.
                Assert.Equal([expected], values);
                values.Clear();
            }
        }
    }

    /// <summary>
    /// Looks the screen up by its class name, so the view type must be registered under that name.
    /// Only the parameter dialog needs data; the menu opens without any.
    /// </summary>
    private static IEnumerator Open<TView>(Player player, IUiData? data = null) where TView : UiPresenter
    {
        player.Services.UiServiceWrapper.OpenUi(UiViewTypes.Get(typeof(TView).Name), data);
        yield return player.UntilOpen<TView>();
        yield return player.Wait(0.5f);
    }
}
