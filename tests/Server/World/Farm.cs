using Pallmere.Content.Startup;
using Pallmere.Pipeline;
using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.TestServer;

internal sealed class RefusedException(string reason) : Exception(reason);

/// <summary>The game of one account, with its own simulation. A refused action doesn't change it.</summary>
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

    /// <summary>The guild, which is part of the initial data.</summary>
    public long GuildId { get; set; }

    /// <summary>The simulation, which must only be read. Changes are made with <see cref="Run"/> or <see cref="Save"/>.</summary>
    public ZoneSimulation Zone => _server.Locked(() => _zone ??= Simulate());

    /// <summary>The complete state in the format of a save. If it is replaced, the player receives it at the next login.</summary>
    public string Save
    {
        get => _server.Locked(() => _save);
        set => _server.Locked(() => (_save, _zone) = (value, null));
    }

    /// <summary>Carries out an action of the server.</summary>
    /// <returns>The action as it stands in an answer, for the game to execute too.</returns>
    public JsonNode Run(IMultiplayerAction action) => _server.Locked(() =>
    {
        // The time is rounded to milliseconds, because the game reads it like this.
        var now = _server.World.Clock();
        action.ExecutionTime = now.AddTicks(-(now.Ticks % TimeSpan.TicksPerMillisecond));
        Change(() => Zone.ExecuteZoneAction(action));
        return new JsonObject { ["action"] = SerializeObjectWithType(action) };
    });

    /// <summary>Stores an action until the game requests it.</summary>
    /// <param name="pushes">Whether the game is told that there is an action.</param>
    public void AddPending(IMultiplayerAction action, bool pushes = true) => _server.Locked(() =>
    {
        _pending.Add(action);
        if (pushes)
            _server.Push(Account, "PendingActionQueueUpdated");
    });

    /// <summary>Adds a stage in its initial state, as the game does before a journey or an event.</summary>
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

    /// <summary>
    /// Begins a new session. Batches of earlier sessions are refused from now on, and pending actions are part of the new state.
    /// </summary>
    internal long BeginSession()
    {
        _nextSeqId = 0;
        _zone = null;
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

    /// <summary>
    /// Returns the stages that the action needs. The game adds a stage without telling the server, just before the first action that needs
    /// it.
    /// </summary>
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
