namespace Pallmere.Game.Server;

/// <summary>Contains everything that the client knows from the server apart from the game's state.</summary>
public sealed class ServerModel : IServerInfo
{
    private readonly GuildModel _guild;
    private readonly PendingActionHandle _pendingActionHandle;

    // Creates the models. A message from the server that concerns several of them reaches them in this order.
    public ServerModel(
        ServerModelContext context,
        INetworkService network,
        IGuildChatService guildChat,
        ILocalizationServiceWrapper localization,
        IEventRankingService rankings,
        IEventService events,
        string sampleAnnouncementLink)
    {
        _guild = new GuildModel(context, guildChat);
        PlayerInfo = new PlayerModel(network);
        ChestEventModel = new ChestEventModel(context, rankings);
        MazeEventModel = MapEventModel.OfMaze(context, rankings);
        TileEventModel = MapEventModel.OfTiles(context, rankings);
        MultiStageEventModel = new EventModel(context, rankings, RankedEventKind.MultiStage);
        context.Pushes.Register<EventScheduledMessage>(new EventTimesModel(events, context.TimeProvider).OnEventScheduled);
        _pendingActionHandle = new PendingActionHandle(context);
        RandomTreasureModel = new RandomTreasureModel(context);
        NpcGachaModel = new NpcGachaModel(context);
        FriendReferralModel = new FriendReferralModel(context);
        AnnouncementModel = new AnnouncementModel(context, localization, PlayerInfo, sampleAnnouncementLink);
        MarketChallengeModel = new MarketChallengeModel(context, rankings);
        ProceduralStageModel = new ProceduralStageModel(context);
        RiftsModel = new EventModel(context, rankings, RankedEventKind.Rifts);
    }

    public IGuildInfo GuildInfo => _guild;

    public IGuildModel GuildModel => _guild;

    public IPlayerInfo PlayerInfo { get; }

    public ChestEventModel ChestEventModel { get; }

    public MapEventModel MazeEventModel { get; }

    public MapEventModel TileEventModel { get; }

    public EventModel MultiStageEventModel { get; }

    public RandomTreasureModel RandomTreasureModel { get; }

    public NpcGachaModel NpcGachaModel { get; }

    public FriendReferralModel FriendReferralModel { get; }

    public AnnouncementModel AnnouncementModel { get; }

    public MarketChallengeModel MarketChallengeModel { get; }

    public ProceduralStageModel ProceduralStageModel { get; }

    public EventModel RiftsModel { get; }

    /// <summary>Forgets all answers, except the rankings of the rifts.</summary>
    public void ResetRequestHandles()
    {
        _guild.ResetRequestHandles();
        ChestEventModel.ResetRequestHandles();
        MazeEventModel.ResetRequestHandles();
        TileEventModel.ResetRequestHandles();
        MultiStageEventModel.ResetRequestHandles();
        RandomTreasureModel.ResetRequestHandles();
        NpcGachaModel.ResetRequestHandles();
        FriendReferralModel.ResetRequestHandles();
        MarketChallengeModel.ResetRequestHandles();
        AnnouncementModel.ResetRequestHandles();
        ProceduralStageModel.ResetRequestHandles();
        RiftsModel.DropRequests();
        _pendingActionHandle.Reset();
    }

    public void ResetCachedData()
    {
        _guild.ResetCachedData();
        AnnouncementModel.ResetCachedData();
    }

    public void StopServices()
    {
        _guild.Dispose();
        AnnouncementModel.Dispose();
    }
}
