using System.Text;
using Com.Tarvosk.Core.Frontend.MessageHub;
using Generated;
using Modules.ZoneSimulation.Actions;
using Pallmere.Shared.Json;
using Pallmere.Shared.World;
using static Pallmere.Shared.Json.PallmereJsonConvert;

// The asset store and the tables of names belong to the whole process.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Pallmere.Design.Tests;

/// <summary>
/// A new game on exported documents. They are read as in the game, but without the reader that is used when the normal one fails.
/// </summary>
public sealed class ExportedGame
{
    private static readonly Lazy<IReadOnlyDictionary<string, byte[]>> Shipped = new(() => Exporter.Export(Draft.AllSheets));

    /// <param name="extra">Adds lines after the game's own sheets.</param>
    /// <param name="seed">The seed, for random results that differ from those of the shipped new game.</param>
    /// <param name="hasEvents">Whether all features are enabled and the events take place.</param>
    public ExportedGame(Action? extra = null, ulong seed = 0, bool hasEvents = false)
    {
        Documents = extra is null ? Shipped.Value : Exporter.Export([.. Draft.AllSheets, new Sheet(extra)]);
        GameEnum<Key>.Initialize(Read<Dictionary<string, Key>>(GameDesign.GENERATED_ZoneEnum_ZoneKey));
        Read<ZoneEnumsMapping>(GameDesign.GENERATED_ZoneEnumsMapping).Initialize();
        GameIdMeta.Initialize(Read<Dictionary<int, string>>(GameDesign.GENERATED_ZoneGameIdMeta));

        var stages = Read<GetStageDataRequest>(DocumentNames.StageHashes).StageDataHashes.Keys.Select(id => new EntityId(int.Parse(id)))
            .ToList();
        Config = new ZoneConfigContainer(
            stages.ConvertAll(stage => Read<ZoneStageConfig>(DocumentNames.OfStageConfig(stage), JsonParserType.Generated)),
            Read<ZonePlayerConfig>(DocumentNames.Of(GameDesign.GENERATED_ZonePlayerConfig), JsonParserType.Generated),
            Read<ZoneGuildConfig>(GameDesign.GENERATED_ZoneGuildConfig));
        State = new ZoneStateContainer(
            stages.ConvertAll(stage => stage == HomeStage
                ? DeserializeFromDatabase<ZoneStageState>(Text(DocumentNames.OfStageState(stage)))!
                : Read<ZoneStageState>(DocumentNames.OfStageState(stage), JsonParserType.Generated)),
            Read<ZonePlayerState>(GameDesign.GENERATED_ZonePlayerState),
            []);
        if (seed != 0)
            State.Player.RngState = new() { Seed0 = seed * 0x9E3779B97F4A7C15, Seed1 = ~seed };
        Events = new EventWeeks(hasEvents ? Config.Player.EventTimeConfigs : [], Now);
        Simulation = new ZoneSimulation(
            State, Hub, new ZoneGameDesignAccess(Config),
            hasEvents ? Enum.GetNames<GameFeatureFlags>().ToDictionary(flag => flag, _ => true) : [], Events.Times, clientVersion: null);
    }

    public IReadOnlyDictionary<string, byte[]> Documents { get; }

    public ZoneConfigContainer Config { get; }

    public ZoneStateContainer State { get; }

    public MessageHubService Hub { get; } = new(new CoreMessageHubMainChannel());

    public EventWeeks Events { get; }

    public ZoneSimulation Simulation { get; }

    public IZoneGameDesign Design => Simulation.GameDesign;

    public DateTime Now { get; set; } = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    public void Execute<T>(T action) where T : IZoneAction
    {
        action.ExecutionTime = Now;
        Simulation.ExecuteZoneAction(action);
    }

    /// <summary>Loads a stage in its initial state after the simulation has removed it.</summary>
    public void LoadStage(EntityId stage)
    {
        State.Stages.Add(Read<ZoneStageState>(DocumentNames.OfStageState(stage), JsonParserType.Generated));
        Simulation.ClearCaches();
    }

    public string Text(string name) => Encoding.UTF8.GetString(Documents[name]);

    public T Read<T>(GameDesign document) => Read<T>(DocumentNames.Of(document));

    public T Read<T>(string name, JsonParserType parser = JsonParserType.Standard) =>
        DeserializeObject<T>(Text(name), parser, useFallbackOnError: false)!;

    private sealed class Sheet(Action write) : ISheet
    {
        public void Write() => write();
    }
}
