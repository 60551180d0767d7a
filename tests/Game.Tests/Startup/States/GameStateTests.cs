/*
 * Runs single game states on the real hub, ticks, clock and serializer, with spies in place of the
 * other services. Wire fills the installed fields of a state and of the states nested in it, and
 * Run starts a state chart on the result. The tests then publish messages and examine the calls
 * that all spies write to one shared list. A test that needs a service to return or throw
 * something must register an answer before the call happens.
 */
using System.Reflection;
using Com.Tarvosk.Core.Frontend.MainThreadQueue;

namespace Pallmere.Game.Tests;

/// <summary>Tests single states with services that only record how they are called.</summary>
public sealed class GameStateTests : ServiceStage
{
    /// <summary>
    /// Holds the calls of all spies in the order they were made, so tests can compare order across
    /// services.
    /// </summary>
    private readonly List<(string Call, object?[] Arguments)> _calls = [];
    /// <summary>
    /// Keys have the form "IFogService.Stop", and a property getter is "IFogService.get_IsActive".
    /// An answer runs anew at each call and may throw.
    /// </summary>
    private readonly Dictionary<string, Func<object?>> _answers = [];

    [Theory]
    [InlineData("error", ErrorSource.Client, "The barn burns", false)]
    [InlineData("validation", ErrorSource.GameServer, "Wrong sum", true)]
    [InlineData("server", ErrorSource.GameServer, "Error when requesting /farm: No barn", true)]
    [InlineData("time-out", ErrorSource.GameServer, "Error when requesting /farm: Connection timed out", false)]
    public void Trouble_opens_the_error_screen_until_the_game_quits(string trouble, ErrorSource source, string text, bool isReported)
    {
        MainThreadQueueService.Initialize();
        var root = new RootState { Login = LoginConfiguration.Offline, AppContextState = AppContext() };
        Run(new CompositionRootState { RootState = root });
        Cause();
        Tell(AppLifecycle.Exit);
        // The same trouble after the exit must open no second screen, which the Assert.Single
        // below proves.
        Cause();

        var screen = Assert.Single(_calls, call => call.Call == "ISystemPopupService.OpenErrorScreen").Arguments;
        Assert.Equal((text, source), (screen[0], screen[2]));
        Assert.Equal(isReported, _calls.Exists(call => call.Call == "ICrashtrackingLogService.LogNonFatal"));

        void Cause()
        {
            // The server and time-out cases send the same event and differ only in the message.
            // That text alone decides whether the error is reported as a non-fatal one.
            if (trouble == "error")
                new LoggedErrors().Error(PallmereClientLoggerCategory.PallmereClient_Main, text, null);
            else if (trouble == "validation")
                Hub.Publish(new ZoneValidationErrorEvent(text));
            else
                Hub.Publish(new GameServerErrorEvent(trouble == "server" ? "No barn" : "Connection timed out", "", "/farm"));
        }
    }

    [Theory]
    [InlineData(PlatformKind.Desktop, "ISystemPopupService.OpenRetryScreen")]
    [InlineData(PlatformKind.Browser, "INetworkService.RedirectToLandingPage")]
    public void A_refused_login_ends_on_the_retry_screen_or_in_a_browser_on_the_landing_page(PlatformKind platform, string outcome)
    {
        Platform.Current = platform;
        Run(new RootState { Login = LoginConfiguration.Offline, AppContextState = AppContext() });
        Pass(0.1);
        Hub.Publish(new NetworkAuthenticationErrorEvent(""));
        // A zone that becomes ready after the refusal must change nothing: the outcome has to
        // remain the very last recorded call.
        Hub.Publish(new ZoneReadyEvent());
        Assert.Equal(outcome, _calls[^1].Call);
    }

    [Fact]
    public void The_servers_containers_are_sorted_into_player_stages_and_generated_layouts_once_the_zone_is_ready()
    {
        var stage = new EntityId(5);
        var created = new DateTime(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        var layout = PallmereJsonCompress.CompressJson(PallmereJsonConvert.SerializeToDatabase(new ZoneStageConfig { StageId = stage }));
        _answers["INetworkService.GetCurrentData"] = () => new RespGetInitialData
        {
            ContainerIdToJson = new()
            {
                ["zone_EntityId: 5; config"] = PallmereJsonConvert.SerializeToDatabase(new ZoneCompressedStageConfig(layout)),
                ["character"] = PallmereJsonConvert.SerializeToDatabase(new ZonePlayerState { CreationTime = created }),
                ["zone_EntityId: 5"] = PallmereJsonConvert.SerializeToDatabase(new ZoneStageState { EntityId = stage }),
            },
        };
        var fetch = new FetchZoneDataState();
        var chart = Run(fetch);
        // The data could be fetched already, but the state must wait for the ready event before it
        // sorts anything.
        Assert.Empty(fetch.Container.Stages);
        Hub.Publish(new ZoneReadyEvent());

        Assert.False(chart.Handler.Started);
        Assert.Equal(stage, Assert.Single(fetch.Container.Stages).EntityId);
        Assert.Equal(stage, Assert.Single(fetch.Container.ProceduralStageConfigs).StageId);
        Assert.Equal(created, fetch.Container.Player.CreationTime);
    }

    [Fact]
    public void Features_stop_before_the_zones_services_which_stop_in_start_order_up_to_the_first_failure()
    {
        var services = Wire(new ZoneServices());
        foreach (var running in new[] { "IWorldAssetService", "IFogService", "IHintService", "IProcessService", "IRiftsService" })
            _answers[running + ".get_IsActive"] = () => true;
        // The hint service fails while stopping. Its call is still listed, because a spy records
        // before it answers, but the process service, active as well, is never stopped.
        _answers["IHintService.Stop"] = () => throw new TimeoutException();

        // The caller gets an InvalidOperationException, with the service's own exception inside.
        Assert.IsType<TimeoutException>(Assert.Throws<InvalidOperationException>(services.StopZoneServices).InnerException);
        Assert.Equal(
            ["IRiftsService.Stop", "IWorldAssetService.Stop", "IFogService.Stop", "IHintService.Stop"],
            _calls.Select(call => call.Call).Where(call => call.EndsWith(".Stop", StringComparison.Ordinal)));
    }

    /// <summary>
    /// Supplies the view types and states that are configured rather than installed, which Wire
    /// would leave unset. One zone state serves both the context and the preload state, and one
    /// screen and one idle HUD fill all the places of their kind.
    /// </summary>
    private static AppContextState AppContext()
    {
        var screen = new UiViewType();
        var hud = Answers.Idle<IStageUiHudState>();
        var zone = new ZoneState
        {
            CinematicFadeToBlackViewType = screen, CinematicMovieStripesViewType = screen, MainHUDResourceDropsViewType = screen,
            TextUserFeedbackViewType = screen, HomeStageState = hud, ExplorationStageState = hud, VisualProgressionStageState = hud,
        };
        return new AppContextState
        {
            SharedStageScene = new(), ZoneState = zone, PreloadUiState = new() { ZoneState = zone },
            ZoneServicesState = new() { TutorialQuestId = default },
        };
    }

    private void Tell(AppLifecycle lifecycle) => Hub.Publish(new ApplicationLifecycleChangedEvent(lifecycle));

    private IStateChart Run(GameState state)
    {
        TechTracking.Initialize(Hub, Clock);
        // Wire runs before the setup method is handed over, so the chart is built from a state
        // whose services are in place.
        var chart = StateChartFactory.Create(Wire(state).SetupStateChart);
        chart.Start();
        return chart;
    }

    /// <summary>
    /// Wires the asset in place and returns it. The recursion keeps no record of visited assets, so
    /// nested assets must not form a cycle.
    /// </summary>
    private T Wire<T>(T asset) where T : ConfiguredAsset
    {
        object[] real = [Hub, Ticks, Clock, new JsonSerializerService()];
        // Reflection returns no private fields declared in a base class, so an installed field has
        // to be visible to the derived type or declared in the asset's own class.
        foreach (var field in asset.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            // The first real service that fits the field type is used; for any other type a new
            // spy is made, which requires that type to be an interface.
            if (field.IsDefined(typeof(InstallAttribute)))
                field.SetValue(asset, Array.Find(real, field.FieldType.IsInstanceOfType) ?? Spy.On(field.FieldType, this));
            else if (field.GetValue(asset) is ConfiguredAsset nested)
                Wire(nested);
        }

        return asset;
    }

    /// <summary>
    /// The proxy type is derived from this class at run time, so the class cannot be sealed and
    /// needs a parameterless constructor. That is why On sets the subject only after Create.
    /// </summary>
    public class Spy : Answers
    {
        private (Type Service, GameStateTests Test) _subject;

        internal static object On(Type service, GameStateTests test)
        {
            var spy = (Spy)Create(service, typeof(Spy));
            spy._subject = (service, test);
            return spy;
        }

        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args)
        {
            var call = $"{_subject.Service.Name}.{targetMethod!.Name}";
            // Recording comes before answering, so a call whose answer throws is listed too. Calls
            // without a registered answer fall back to the base class.
            _subject.Test._calls.Add((call, args ?? []));
            return _subject.Test._answers.TryGetValue(call, out var answer) ? answer() : base.Invoke(targetMethod, args);
        }
    }
}
