using Pallmere.Content.Startup;
using Pallmere.Pipeline;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.TestServer;

internal sealed class RefusedException(string reason) : Exception(reason);

/// <summary>One account's game, in a simulation of its own. Whatever is refused leaves it as it was.</summary>
public sealed class Farm
{
    private readonly GameServer _server;
    private readonly List<IMultiplayerAction> _pending = [];
    private ZoneSimulation? _zone;
    private string _save;
    private long _validationSessionId;
    private int _nextSeqId;

    internal Farm(GameServer server, Account account) =>
        (_server, Account, _save) = (server, account, server.World.NewGame ?? SerializeObject(NewGameDocuments.Read()));

    public Account Account { get; }

    /// <summary>Goes out with the initial data.</summary>
    public long GuildId { get; set; }

    /// <summary>For looking. Changes go through <see cref="Run"/> or <see cref="Save"/>.</summary>
    public ZoneSimulation Zone => _server.Locked(() => _zone ??= Simulate());

    /// <summary>The whole state, written like a save. One that is set reaches the player with the next login.</summary>
    public string Save
    {
        get => _server.Locked(() => _save);
        set => _server.Locked(() => (_save, _zone) = (value, null));
    }

    /// <summary>Executes an action of the server's.</summary>
    /// <returns>The action as it stands in an answer, for the game to execute too.</returns>
    public JsonNode Run(IMultiplayerAction action) => _server.Locked(() =>
    {
        // Whole milliseconds, as the game will read them.
        var now = _server.World.Clock();
        action.ExecutionTime = now.AddTicks(-(now.Ticks % TimeSpan.TicksPerMillisecond));
        Change(() => Zone.ExecuteZoneAction(action));
        return new JsonObject { ["action"] = SerializeObjectWithType(action) };
    });

    /// <summary>Keeps an action until the game collects it.</summary>
    /// <param name="pushes">Tells the game that there is something to collect.</param>
    public void AddPending(IMultiplayerAction action, bool pushes = true) => _server.Locked(() =>
    {
        _pending.Add(action);
        if (pushes)
            _server.Push(Account, "PendingActionQueueUpdated");
    });

    /// <summary>Adds a stage in its first state, as the game does before it travels there or takes part in its event.</summary>
    public void Load(EntityId stage) => _server.Locked(() =>
    {
        if (Zone.IsStageContainerLoaded(stage))
            return;

        var state = _server.Design.ReadStageState(stage);
        var config = _server.Design.ReadStageConfig(stage);
        if (stage == EntityIdConstants.RiftStage)
        {
            state.UnveiledGroups?.Clear();
            config = GameDesignProviderService.EmptyLayout(stage);
        }

        Zone.GameDesign.AddStageConfig(config);
        if (Zone.GameDesign.StageConfigs.Get(stage).StageType == ZoneStageType.ProceduralStage)
            Zone.GameDesign.ReplaceStageConfig(stage, config);
        Zone.GetStateContainer().Stages.Add(state);
        Zone.ClearCaches();
    });

    internal JsonObject Summary() => new()
    {
        ["characterName"] = Zone.CharacterCustomizationLogic.CharacterName,
        ["characterLevel"] = Zone.LevelXpLogic.Level,
        ["softCurrencyAmount"] = Zone.SoftCurrencyLogic.GetAmount(),
        ["hardCurrencyAmount"] = Zone.HardCurrencyLogic.GetAmount(),
    };

    internal List<JsonNode> CollectPending()
    {
        List<IMultiplayerAction> actions = [.. _pending];
        _pending.Clear();
        return actions.ConvertAll(Run);
    }

    /// <summary>From now on the batches of any earlier session are refused. What was pending is part of the state.</summary>
    internal long BeginSession()
    {
        (_nextSeqId, _zone) = (0, null);
        CollectPending();
        return ++_validationSessionId;
    }

    internal Dictionary<string, string> Containers()
    {
        var state = DeserializeObject<ZoneStateContainer>(_save)!;
        var containers = state.Stages.ToDictionary(
            stage => stage.EntityId == EntityIdConstants.HomeStage ? "zone" : $"zone_EntityId: {stage.EntityId.Key}",
            stage => SerializeToDatabase(stage));
        containers["character"] = SerializeToDatabase(state.Player);
        foreach (var config in state.ProceduralStageConfigs ?? [])
        {
            containers[$"zone_EntityId: {config.StageId.Key}; config"] =
                new JsonObject { ["compressedStageConfig"] =
                    PallmereJsonCompress.CompressJson(SerializeToDatabase(config)) }.ToJsonString();
        }

        return containers;
    }

    internal void Replay(long validationSessionId, int seqId, List<string> actions)
    {
        if (validationSessionId != _validationSessionId)
            throw new RefusedException($"The session is {_validationSessionId}, not {validationSessionId}.");
        if (seqId > _nextSeqId)
            throw new RefusedException($"The next batch is {_nextSeqId}, not {seqId}.");
        if (seqId < _nextSeqId)
            return;

        Change(() => actions.ForEach(Replay));
        _nextSeqId++;
    }

    private void Replay(string json)
    {
        if (DeserializeObjectWithType<IZoneAction>(json) is not (
            ISinglePlayerAction action and not (IZoneAdminAction or IMultiplayerAction)))
        {
            throw new RefusedException($"No player may send {json}");
        }

        foreach (var stage in StagesOpenedBy(action).Where(DesignDocuments.Stages.Contains))
            Load(stage);
        Compare(action.RngStateBefore, "before");
        Zone.ExecuteZoneAction(action);
        Compare(action.RngStateAfter, "after");

        void Compare(ZoneRandomNumberGenerator.ZoneRandomState theirs, string when)
        {
            if (!theirs.Equals(Zone.RandomLogic.GetInternalState()))
                throw new RefusedException($"The random states differ {when} {json}");
        }
    }

    /// <summary>The game adds a stage without a word, just before the first action that needs it.</summary>
    private IEnumerable<EntityId> StagesOpenedBy(ISinglePlayerAction action)
    {
        var type = action.GetType();
        if (action is ZoneParticipateOnMarketChallengeEventAction)
            return [Zone.MarketChallengeLogic.GetEventContainerId()];
        if (action is ZoneParticipateOnChestEventAction chests)
            return [chests.EventContainer, Zone.ChestEventLogic.GetCurrentEventQuestContainer(chests.ExecutionTime)];
        return action is ZoneSwitchStageAction || type.Name.Contains("Participate")
            ? type.GetFields().Select(field => field.GetValue(action)).OfType<EntityId>()
            : [];
    }

    private void Change(Action change)
    {
        try
        {
            change();
            _save = SerializeObject(Zone.GetStateContainer());
        }
        catch (Exception reason)
        {
            _zone = null;
            throw reason as RefusedException ?? new RefusedException(reason.ToString());
        }
    }

    private ZoneSimulation Simulate()
    {
        var state = DeserializeObject<ZoneStateContainer>(_save)!;
        state.ProceduralStageConfigs ??= [];
        var hub = new MessageHubService(new CoreMessageHubMainChannel());
        var times = _server.World.EventTimes.ToDictionary(entry => entry.EntityId);
        return new ZoneSimulation(state, hub, _server.Design.AccessFor(state), new(_server.World.Flags), times, clientVersion: null);
    }
}
