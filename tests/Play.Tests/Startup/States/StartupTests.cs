/*
 * Starts the game under normal and broken conditions and checks which steps it takes, what it
 * shows and what becomes of the save. A test hands Player.Play a PlaySetup, which fixes what the
 * play begins with, and a script, an iterator that yields while the game runs on and asserts in
 * between. Tests that need a failure swap a service for a copy made by Bent.Of, in which one
 * method throws, and name the error's text in Expected. Such a swap has to come after start-up has
 * made the service and before it uses it, so these scripts begin while the game is still loading.
 */
using System.Diagnostics.Tracing;
using System.Reflection;

namespace Pallmere.Play.Tests;

public sealed class StartupTests
{
    /// <summary>
    /// The script begins while the game is still loading, so that it can listen to the loading
    /// steps or replace services in time. Tests vary it using "with", which makes a copy and leaves
    /// this shared setup as it is.
    /// </summary>
    private static readonly PlaySetup FromTheChartOn = new() { WaitsForGame = false };

    [Fact]
    public void With_an_empty_folder_the_game_takes_the_offline_road_to_the_farm_and_opens_no_connection()
    {
        // The loading steps in the order in which they must be reported. Assert.Equal compares
        // sequences, so a missing, repeated or swapped step fails the test.
        string[] road =
        [
            "AssetProvider initialization", "MainInstaller Loading", "CompositionRootState loading", "Dependencies Injection",
            "Various Game Services initialization", "Crash reporting initialization", "Loading Screen presented",
            "Tracking permission dialog",
            "Network Statemachine startup", "Enum initialization", "GameId initialization", "UI preloading", "Shared Game world loading",
            "Localization initialization", "Game Design initialization", "ZoneSimulation creation", "ZoneService initialization",
            "Stage object loading", "Loading finished",
        ];
        // The services that have to stay inactive when the game runs offline, in the order in
        // which reflection returns their fields.
        string[] online =
        [
            "ShopServiceWrapper", "ShopZoneService", "ShopOfferSyncService", "ShopSalePopupService", "RealTimeShopOfferService",
            "CRMServiceWrapper",
        ];
        // Steps that must not be taken. They are let through the filter below together with the
        // road, so that "Game design download", for instance, would turn up as a surplus entry and
        // break the comparison. Steps in neither list are ignored.
        string[] detours = ["Waiting in Login Screen", "Game design download", "Crm initialization", "Account creation ZoneAction"];
        // The watch is set up before the play, so that connections made early in start-up count as
        // well.
        using var sockets = new SocketWatch();
        Player.Play(Script, FromTheChartOn);
        // Read only after the play is over, so the count also covers what happens on the farm
        // after loading.
        Assert.Equal(0, sockets.Connections);

        IEnumerator Script(Player player)
        {
            var steps = new List<string>();
            // Subscribed before the first yield. A later subscription would miss the early steps,
            // and the list would no longer match the road.
            player.Services.MessageHub.Subscribe<TechFunnelLoadingProcessEvent>(step => steps.Add(step.Description), this);
            // Drawing is switched on just for the frame that the picture of the splash needs.
            Frame.IsDrawing = true;
            yield return null;
            Screenshot.Save(Player.PathOfPicture("startup-splash"));
            Frame.IsDrawing = false;
            yield return player.Until(() => player.IsInActiveZone);

            Assert.Equal(road, steps.Where(road.Concat(detours).Contains));
            Assert.Equal(EntityIdConstants.HomeStage, player.Zone.Stage.CurrentStage);
            Assert.Contains("OfflineSession", player.Services.NetworkStateMachine.GetStateChartDebugInfo());
            Assert.True(File.Exists(Player.SavePath));
            // A service counts as startable if its class, or one between it and BaseService,
            // overrides StartService, because reflection then names that class as the declaring
            // type. Those that are still inactive must be exactly the online ones, so a new
            // service that nobody starts fails here.
            Assert.Equal(online, StartableServices(player).Where(service => !service.IsActive).Select(service => service.GetType().Name));
            yield return player.Wait(2);
            yield return player.Picture("startup-farm");
        }
    }

    /// <summary>
    /// Returns the services that do something when they start. Otherwise nobody would notice a new service that is never started.
    /// </summary>
    private static IEnumerable<BaseService> StartableServices(Player player) =>
        from field in player.Services.GetType().GetFields()
        where field.IsDefined(typeof(BindInterfaceAttribute))
        let service = field.GetValue(player.Services) as BaseService
        where service != null && service.GetType().GetMethod("StartService", BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(BaseService)
        select service;

    /// <summary>
    /// Checks that the date, the change to the new game and the change to the login in a PlaySetup
    /// all reach the running game.
    /// </summary>
    [Fact]
    public void A_play_starts_on_its_date_with_its_own_state_and_features()
    {
        var date = new DateTime(2031, 12, 24, 18, 0, 0, DateTimeKind.Utc);
        Player.Play(Script, new PlaySetup
        {
            Date = date,
            NewGame = game => game.Player.HardCurrency = 4711,
            Login = login => login with { OverrideFeatureFlags = new() { [nameof(GameFeatureFlags.PRELOAD_UIS)] = true } },
        });

        IEnumerator Script(Player player)
        {
            var state = player.Zone.GetStateContainer().Player;
            Assert.Equal(4711, state.HardCurrency);
            // The clock runs on from the given date while the game loads, so the creation time may
            // lie up to five seconds after it.
            Assert.InRange(state.CreationTime, date, date.AddSeconds(5));
            Assert.True(player.Services.FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.PRELOAD_UIS));
            // There is nothing to wait for, but the function needs a yield to be an iterator.
            yield break;
        }
    }

    /// <summary>
    /// Puts a stage, a quest, a building and a stored item that the design doesn't know into a
    /// save. The game must tell the player, keep a copy of the save and go on without them.
    /// </summary>
    [Fact]
    public void A_save_goes_on_without_what_the_design_has_dropped()
    {
        Player.Play(Script, new PlaySetup { NewGame = AddStrangers, WaitsForGame = false });

        static void AddStrangers(ZoneStateContainer game)
        {
            // These ids must match nothing in the design. The script looks for two of them again:
            // the stage's in the warning and the type's in the copy of the save.
            var type = (Key)1_999_999_999;
            var home = game.GetStage(EntityIdConstants.HomeStage)!;
            var stage = new EntityId(1_999_999_998);
            var quest = new EntityId(1_999_999_997);
            var building = new EntityId(-1_999_999_996);
            game.Stages.Add(new ZoneStageState { EntityId = stage });
            // The player stands on the unknown stage, so the game can't just resume there. The
            // script expects to find the player on the home stage in the end.
            game.Player.CurrentStage = stage;
            (game.Player.StorageContent ??= []).Add(new(type, 5));
            (home.QuestsData ??= []).Add(new() { EntityId = quest, State = QuestState.Active });
            (home.ZoneTypeData ??= []).Add(new() { EntityId = building, ZoneType = type });
            (home.PlayerPlacedEntities ??= []).Add(building);
            (home.Locations ??= []).Add(new() { EntityId = building, StageId = home.EntityId, X = 40, Y = 40 });
        }

        static IEnumerator Script(Player player)
        {
            // Announced before the first yield, ahead of the loading that gives the warning. The
            // number is that of the stage added above.
            player.ExpectWarning("StageConfig, EntityId: 1999999998");
            yield return player.UntilOpen<GenericPopupView>();
            yield return player.Wait(1);
            yield return player.Picture("unknown-things");
            Assert.Contains(Loca.GetText("ui.save.unknownThings"), Player.TextsOf(player.Screen<GenericPopupView>()));
            // The copy still holds the unknown type, so it was taken before the strangers were
            // removed.
            Assert.Contains("1999999999", File.ReadAllText(Player.SavePath + ".kept1"));
            yield return player.Click<GenericPopupView>("GreenButton");

            // The second start must find a save that has already been tidied: no popup comes
            // again, and no second copy is made.
            yield return player.Restart();
            yield return player.UntilMainHud();
            Assert.False(player.IsOpen<GenericPopupView>());
            Assert.False(File.Exists(Player.SavePath + ".kept2"));
            Assert.Equal(EntityIdConstants.HomeStage, player.Zone.Stage.CurrentStage);
            // Clearing an obstacle shows that the farm can really be played on, not only looked
            // at.
            var obstacle = player.NearestOf(ZoneArchetype.Collectable).First();
            yield return player.Clear(obstacle);
            yield return player.Until(() => !player.Entities.Contains(obstacle));
        }
    }

    /// <summary>
    /// The green button keeps the save, so the player still has 4711 diamonds and no copy is made.
    /// The red one begins a new game with 50 diamonds and leaves one copy of the old save.
    /// </summary>
    [Theory, InlineData("GreenButton", 4711, 0), InlineData("RedButton", 50, 1)]
    public void A_start_that_fails_leaves_the_save_alone_and_after_the_second_the_player_may_begin_anew(
        string choice, int diamonds, int kept)
    {
        Player.Play(Script, FromTheChartOn with { NewGame = game => game.Player.HardCurrency = 4711, Expected = ["No way on"] });

        IEnumerator Script(Player player)
        {
            // The replaced HUD method below reads this variable at each call, so setting it to
            // false later mends the HUD without another swap.
            var areServicesBroken = true;
            var save = File.ReadAllText(Player.SavePath);
            var stages = player.Services.StageLoadingService;
            var start = LoadedScenes.FindAll<CompositionRoot>()[0].CompositionRootState!.RootState.AppContextState.ZoneServicesState;
            // Start-up creates both services itself. Before that there is nothing for Bent.Of to
            // build on.
            yield return player.Until(() => start.MainHudService != null && stages.StagePrefabsService != null);
            var hud = start.MainHudService;
            var scenery = stages.StagePrefabsService;
            start.MainHudService = Bent.Of(
                hud, (nameof(IMainHudService.SetShowMergeTwoBoardAfterLoginInHomeStage), x => areServicesBroken ? Fail(x) : null));
            // This replacement goes on failing after the HUD is mended, so the second start fails
            // as well.
            stages.StagePrefabsService = Bent.Of(scenery, (nameof(IStagePrefabsService.LoadStagePrefabs), Fail));

            yield return player.UntilOpen<PublicErrorScreenView>();
            areServicesBroken = false;
            yield return player.Click<PublicErrorScreenView>("ReloadGameButton");
            // Without waiting for the first error screen to close, the next line could take it for
            // the second one.
            yield return player.Until(() => !player.IsOpen<PublicErrorScreenView>());
            yield return player.UntilOpen<PublicErrorScreenView>();
            // Two failed starts must not have changed a single character of the save.
            Assert.Equal(save, File.ReadAllText(Player.SavePath));

            // The scenery is mended before the third start, so that the game can open whichever
            // button is chosen.
            stages.StagePrefabsService = scenery;
            yield return player.Click<PublicErrorScreenView>("ReloadGameButton");
            yield return player.UntilOpen<GenericPopupView>();
            yield return player.Wait(1);
            yield return player.Picture("farm-unusable");
            yield return player.Click<GenericPopupView>(choice);
            yield return player.UntilPlayable();
            Assert.Equal(diamonds, player.AmountOf(Key.HardCurrency));
            // With kept = 0 the expected sequence is empty, so no copy may exist. With kept = 1
            // there must be one file, with the text that the save had at the beginning.
            Assert.Equal(Enumerable.Repeat(save, kept), Directory.GetFiles(DataFolder.Path, "*.kept*").Select(File.ReadAllText));
        }
    }

    /// <summary>
    /// Here the player closes the game at the error instead of reloading, so the number of failed
    /// starts has to outlast the program.
    /// </summary>
    [Fact]
    public void Who_closes_the_game_at_each_failed_start_is_asked_too()
    {
        Player.Play(Script, FromTheChartOn with { NewGame = game => game.Player.HardCurrency = 4711, Expected = ["No way on"] });

        static IEnumerator Script(Player player)
        {
            for (var start = 0; start < 2; start++)
            {
                // Fetched anew in each round, because the replacement has to be made again for the
                // start after the restart.
                var stages = player.Services.StageLoadingService;
                yield return player.Until(() => stages.StagePrefabsService != null);
                stages.StagePrefabsService = Bent.Of(stages.StagePrefabsService, (nameof(IStagePrefabsService.LoadStagePrefabs), Fail));
                yield return player.UntilOpen<PublicErrorScreenView>();
                // After the second round nothing is replaced any more. The third start asks
                // because of the two failures before it.
                yield return player.Restart();
            }

            yield return player.UntilOpen<GenericPopupView>();
            Assert.Contains(Loca.GetText("ui.save.unusable"), Player.TextsOf(player.Screen<GenericPopupView>()));
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.UntilPlayable();
            Assert.Equal(4711, player.AmountOf(Key.HardCurrency));
        }
    }

    /// <summary>
    /// Damages the save so that loading throws, fails to start twice, and then accepts the earlier
    /// save that the game offers.
    /// </summary>
    [Fact]
    public void Who_has_a_save_that_contradicts_itself_is_offered_the_one_before()
    {
        Player.Play(Script, FromTheChartOn with { NewGame = game => game.Player.HardCurrency = 4711, Expected = ["An item with the same key"] });

        static IEnumerator Script(Player player)
        {
            var save = PallmereJsonConvert.DeserializeObject<ZoneStateContainer>(File.ReadAllText(Player.SavePath))!;
            // The damaged save holds 4712 diamonds and the earlier one 4711, so the amount at the
            // end tells which of them was loaded.
            save.Player.HardCurrency++;
            // The same stage is now listed twice. The text in Expected is what a dictionary says
            // when a key is added a second time.
            save.Stages.Add(save.Stages[0]);
            var damaged = PallmereJsonConvert.SerializeObject(save);
            // Written before the first yield, so that the game meets the damaged save when it
            // loads.
            SafeFile.WriteText(Player.SavePath, damaged);

            for (var start = 0; start < 2; start++)
            {
                yield return player.UntilOpen<PublicErrorScreenView>();
                yield return player.Wait(1);
                yield return player.Click<PublicErrorScreenView>("ReloadGameButton");
                // Gives the error screen time to go, so that the next wait doesn't find the one
                // that was just dismissed.
                yield return player.Wait(3);
            }

            // Two popups follow each other: the first offers the earlier save, the second comes
            // after it has been restored. Both are confirmed with the green button.
            yield return player.UntilOpen<GenericPopupView>();
            yield return player.Picture("farm-before");
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.UntilOpen<GenericPopupView>();
            yield return player.Wait(1);
            yield return player.Picture("farm-before-restored");
            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.UntilPlayable();
            Assert.Equal(4711, player.AmountOf(Key.HardCurrency));
            // The damaged save isn't thrown away but kept beside the restored one, unchanged.
            Assert.Equal(damaged, File.ReadAllText(Player.SavePath + ".kept1"));

            // A short game that ends without an error is no failed start.
            yield return player.Restart();
            yield return player.UntilPlayable();
        }
    }

    /// <summary>
    /// Holds the save open while the game starts. The game must say so each time it tries, and must
    /// load the save once it is free.
    /// </summary>
    [Fact]
    public void Who_has_the_save_open_in_another_program_is_told_so_and_can_try_again()
    {
        Player.Play(Script, FromTheChartOn with { NewGame = game => game.Player.HardCurrency = 4711 });

        static IEnumerator Script(Player player)
        {
            // FileShare.None keeps others from opening the file until the block is left.
            using (File.Open(Player.SavePath, FileMode.Open, FileAccess.Read, FileShare.None))
            {
                for (var attempt = 0; attempt < 2; attempt++)
                {
                    yield return player.UntilOpen<GenericPopupView>();
                    yield return player.Wait(1);
                    Assert.Contains(Loca.GetText("ui.save.readHeld"), Player.TextsOf(player.Screen<GenericPopupView>()));
                    yield return player.Picture("save-held-at-start");
                    // The second popup is left open on purpose. Leaving the loop ends the using
                    // block and frees the file, and only then does the click below try again, this
                    // time with success.
                    if (attempt > 0)
                        break;
                    yield return player.Click<GenericPopupView>("GreenButton");
                    yield return player.Until(() => !player.IsOpen<GenericPopupView>());
                }
            }

            yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.UntilPlayable();
            Assert.Equal(4711, player.AmountOf(Key.HardCurrency));
        }
    }

    /// <summary>
    /// The save holds 4711 diamonds, but the login asks for a new account. Another amount in the
    /// running game shows that the save wasn't used.
    /// </summary>
    [Fact]
    public void A_login_that_asks_for_a_new_account_leaves_the_save_unread_and_takes_its_own_road()
    {
        Player.Play(Script, FromTheChartOn with
        {
            NewGame = game => game.Player.HardCurrency = 4711,
            Login = login => login with { AccountSelection = AccountSelection.NewAccountSkipTutorialParticipateInEvents },
        });

        IEnumerator Script(Player player)
        {
            var steps = new List<string>();
            // Subscribed before the first yield, so that the two steps looked for below can't slip
            // by.
            player.Services.MessageHub.Subscribe<TechFunnelLoadingProcessEvent>(step => steps.Add(step.Description), this);
            yield return player.Until(() => player.IsInActiveZone);
            Assert.NotEqual(4711, player.Zone.GetStateContainer().Player.HardCurrency);
            Assert.Contains("Skip Tutorial", steps);
            Assert.Contains("Participate in running events", steps);
        }
    }

    /// <summary>
    /// This setup keeps the default of waiting for the game, so the script only begins once
    /// start-up has got past the silent reporter.
    /// </summary>
    [Fact]
    public void Start_up_goes_on_when_crash_reporting_never_answers()
    {
        var silent = new SilentReporter();
        Player.Play(Script, new PlaySetup { Configure = services => services.CrashtrackingLogService = new() { CrashTracking = silent } });

        IEnumerator Script(Player player)
        {
            // Shows that start-up really asked the reporter. Otherwise the test would pass without
            // having tried anything.
            Assert.True(silent.WasAsked);
            yield break;
        }
    }

    [Fact]
    public void A_shared_world_that_does_not_come_is_reported()
    {
        // The script asserts nothing itself. What the test demands are the three messages named
        // here.
        Player.Play(Script, FromTheChartOn with { Expected = ["load Nowhere", "no valid scene", "The shared game world"] });

        static IEnumerator Script(Player player)
        {
            // Set before the first yield, and so before the shared world is loaded. No scene has
            // this id.
            LoadedScenes.FindAll<CompositionRoot>()[0].CompositionRootState!.RootState.AppContextState.SharedStageScene.GUID = "Nowhere";
            yield return player.Wait(2);
        }
    }

    [Fact]
    public void An_error_before_the_loading_screen_is_not_covered_by_the_splash()
    {
        Player.Play(Script, FromTheChartOn with { Expected = ["No way on"] });

        static IEnumerator Script(Player player)
        {
            var start = LoadedScenes.FindAll<CompositionRoot>()[0].CompositionRootState!.RootState;
            // The service must exist before it can be replaced, and must be replaced before
            // start-up asks it to show the loading screen.
            yield return player.Until(() => start.LoadingScreenService != null);
            start.LoadingScreenService = Bent.Of(start.LoadingScreenService,
                (nameof(ILoadingScreenService.ShowLoadingScreen), static _ => throw new InvalidOperationException("No way on")));
            yield return player.UntilOpen<PublicErrorScreenView>();
            yield return player.Wait(1);
            // The splash scene has to be gone, or it would lie over the error screen.
            Assert.Null(LoadedScenes.Find(RootState.SplashScreen));
        }
    }

    /// <summary>
    /// Travels away, home and away again. The second visit must find the stage that the first one
    /// added instead of adding another.
    /// </summary>
    [Fact]
    public void A_journey_adds_the_stage_to_the_zone_and_calls_back_once_on_arrival()
    {
        var away = EntityIdConstants.StageC1S1;
        // The journey's goal is set as the furthest stage the player has reached.
        Player.Play(Script, new PlaySetup { NewGame = game => game.Player.MaxProgressionStage = away });

        IEnumerator Script(Player player)
        {
            var arrivals = new List<EntityId>();
            player.OpenStage(away);
            foreach (var stage in new[] { away, EntityIdConstants.HomeStage, away })
            {
                // The callback notes the stage that is current when it is called. A call before
                // the switch would note the old stage, and a second call would add a surplus
                // entry.
                player.Publish(new ZoneState.RequestStageSwitchAction(stage, () => arrivals.Add(player.Zone.Stage.CurrentStage)));
                yield return player.Until(() => player.IsInActiveZone);
            }

            Assert.Equal([away, EntityIdConstants.HomeStage, away], arrivals);
            yield return player.Restart();
            Assert.Equal(away, player.Zone.Stage.CurrentStage);
            // Two journeys and a restart leave one entry for the stage in the save.
            Assert.Single(player.Zone.GetStateContainer().Stages, stage => stage.EntityId == away);
        }
    }

    /// <summary>
    /// Has the shape that Bent.Of wants for a replaced method: it takes the arguments of the call
    /// and would return its result. The text has to match the one in the tests' Expected.
    /// </summary>
    private static object? Fail(object?[] arguments) => throw new InvalidOperationException("No way on");

    /// <summary>
    /// Stands in for a crash reporter that accepts the request to initialize and then never reports
    /// back.
    /// </summary>
    private sealed class SilentReporter : ICrashTracking
    {
        public bool WasAsked { get; private set; }

        /// <summary>
        /// The activity is dropped without being told that it has finished. That is the silence
        /// which start-up has to survive.
        /// </summary>
        public void InitializeWithActivity(IStateChartDoActivity activity) => WasAsked = true;

        public void LogException(Exception exception) { }

        public void Log(string message) { }

        public void SetUserId(string id) { }

        public void SetCustomKey(string key, string value) { }
    }

    /// <summary>
    /// Counts the connections that this process begins, by listening to the events of .NET's own
    /// socket library.
    /// </summary>
    private sealed class SocketWatch : EventListener
    {
        public int Connections { get; private set; }

        /// <summary>
        /// Called for the sources that already exist when the listener is made and for those that
        /// appear later, so it doesn't matter whether a socket has been used before.
        /// </summary>
        protected override void OnEventSourceCreated(EventSource source)
        {
            if (source.Name == "System.Net.Sockets")
                EnableEvents(source, EventLevel.Informational);
        }

        /// <summary>
        /// ConnectStart is written when an attempt begins, so an attempt that fails counts too.
        /// </summary>
        protected override void OnEventWritten(EventWrittenEventArgs e) => Connections += e.EventName == "ConnectStart" ? 1 : 0;
    }
}
