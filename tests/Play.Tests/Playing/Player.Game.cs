namespace Pallmere.Play.Tests;

/// <summary>This part gives access to the game as a whole: its services, its state and its save.</summary>
public sealed partial class Player
{
    /// <summary>The services, which are created again at each restart of the program.</summary>
    public MainInstaller Services { get; private set; } = null!;

    /// <summary>
    /// The simulation, for checking the state or for changes that no new game can have. It is created again at each restart.
    /// </summary>
    public ZoneSimulation Zone => (ZoneSimulation)Services.ZoneInfoService.Player;

    /// <summary>Whether the player is on a stage and nothing is loading.</summary>
    public bool IsInActiveZone { get; private set; }

    public static string SavePath => Path.Combine(DataFolder.Path, ZoneActionFilePersistenceService.SimulationSaveFileName);

    /// <summary>Publishes a message in the same way as a view. An action is carried out at once.</summary>
    public void Publish<T>(T message) where T : IMessage => Services.MessageHub.Publish(message);

    /// <summary>Returns the name of the clip that a group of the mixer plays.</summary>
    public static string? Sounding(string group) => SoundSources(group).FirstOrDefault(static source => source.IsPlaying)?.Clip?.Name;

    public static IEnumerable<AudioSource> SoundSources(string group) =>
        LoadedScenes.FindAll<AudioSource>().Where(source => source.Group?.Name == group);

    private static void PrepareFiles(PlaySetup setup)
    {
        string?[] settings =
        [
            setup.Server is { } server ? $"\"host\": \"{server.Address}\"" : null,
            setup.HasShop ? $"\"stagingUrl\": \"{setup.Server!.Address}\"" : null,
            setup.Settings,
        ];
        if (settings is not [null, null, null])
            File.WriteAllText(ServerSettings.FilePath, $"{{ {string.Join(", ", settings.OfType<string>())} }}");
        if (setup.OldSave is { } name)
        {
            SafeFile.WriteText(SavePath, File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Saves", name + ".json")));
            return;
        }

        if (setup is { NewGame: null, AfterQuest: null, Level: 1, PlayedToLevel: 0 })
            return;

        var game = StorySaves.For(setup);
        setup.NewGame?.Invoke(game);
        if (setup.Server != null)
            setup.Server.World.NewGame = PallmereJsonConvert.SerializeObject(game);
        else
            SafeFile.WriteText(SavePath, PallmereJsonConvert.SerializeObject(game));
    }

    /// <summary>Runs between the loading of the game's parts and their connection.</summary>
    private IEnumerator JoinGame()
    {
        IsInActiveZone = false;
        Robot.WaitsForOtherThreads = !IsSlow;
        CompositionRoot? root = null;
        yield return Until(
            () => (root ??= LoadedScenes.FindAll<CompositionRoot>().FirstOrDefault())?.CompositionRootState != null, what: "the boot");

        Services = root!.MainInstaller;
        if (Album.Language is { } language)
            Preferences.SetString(LocalizationServiceWrapper.LocaleKey, language.ToString());
        if (!_setup.PlaysTutorial)
            Services.CinematicService.OnStarted += HoldBackTutorial;
        Services.AnrWatchService.RunAnrServiceProbability = 0;
        _setup.Configure?.Invoke(Services);
        var start = root.CompositionRootState!.RootState;
        foreach (var flag in DatedEvents.Except(_setup.Events))
            start.Login?.OverrideFeatureFlags?.Remove(flag.ToString());
        if (_setup.Login is { } change)
            start.Login = change(start.Login!.Value);
        foreach (var (flag, isOn) in start.Login?.OverrideFeatureFlags ?? [])
            _setup.Server?.World.Flags.TryAdd(flag, isOn);

        Catalogue.LoadFailed += _complaints.OnLoadFailed;
        Services.MessageHub.Subscribe<RefusedZoneActionEvent>(_complaints.OnRefused);
        Services.MessageHub.Subscribe<ShowNotificationTextEvent>(_complaints.OnMessage);
        Services.MessageHub.Subscribe<ReadyToPlayEvent>(_ => IsInActiveZone = true, this);
        Services.MessageHub.Subscribe<ZoneState.RequestStageSwitchAction>(_ => IsInActiveZone = false, this);
        Services.MessageHub.Subscribe<RestartGameAction>(_ => IsInActiveZone = false, this);
    }

    private sealed class PlatformSwitch : IDisposable
    {
        public PlatformSwitch(PlatformKind platform) => Platform.Current = platform;

        public void Dispose() => Platform.Current = PlatformKind.Desktop;
    }
}
