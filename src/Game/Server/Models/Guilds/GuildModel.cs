/*
 * Keeps the player's guild and requests data about guilds. After a login, the id from
 * SetInitialGuildId is used until GetPlayerGuildDetailsInfo or another update brings the full
 * info. Reads go through Read, which shares a handle between equal requests that are still
 * running. Changes go through three lasting handles, whose answers replace CurrentGuildInfo. A
 * push from the server can change the settings, and the loss of the guild's chat channel clears
 * the guild. Dispose ends the subscriptions to the hub and to the push.
 */
namespace Pallmere.Game.Server;

/// <inheritdoc cref="IGuildInfo"/>
internal sealed class GuildModel : IGuildInfo, IGuildModel, IDisposable
{
    private readonly ServerModelContext _context;
    private readonly IGuildChatService _chat;
    private readonly ChangeGuildSettingsHandle _changeGuildSettingsHandle;
    private readonly CreateGuildHandle _createGuildHandle;
    private readonly ChangePlayerRoleHandle _changePlayerRoleHandle;

    // The handles of the current requests. Several callers with the same request share one handle.
    private readonly Dictionary<IServerRequest, object> _reads = [];
    /// <summary>
    /// The guild's id according to the login, or 0 if there is none.
    /// </summary>
    private long _initialGuildId;
    /// <summary>
    /// Whether the action request sent last was a LeaveGuildRequest. Sending any other one, or a
    /// failure, sets it back to false.
    /// </summary>
    private bool _hasAskedToLeave;

    public GuildModel(ServerModelContext context, IGuildChatService chat)
    {
        _context = context;
        _chat = chat;
        _changeGuildSettingsHandle = new ChangeGuildSettingsHandle(context);
        // Only the founding of a guild goes through ChangeTo, which also publishes a
        // GuildUpdatedEvent. The answers about settings and roles just replace the info.
        _changeGuildSettingsHandle.OnDataChangeEvent += guild => CurrentGuildInfo = guild;
        _createGuildHandle = new CreateGuildHandle(context);
        _createGuildHandle.OnDataChangeEvent += ChangeTo;
        _changePlayerRoleHandle = new ChangePlayerRoleHandle(context);
        _changePlayerRoleHandle.OnDataChangeEvent += details => CurrentGuildInfo = details.Guild;
        Hub.Subscribe<ChatChannelLeftEvent>(OnPlayerLeft, this);
        Hub.Subscribe<ServerActionRequestSentEvent>(sent => _hasAskedToLeave = sent.ServerRequestAction is LeaveGuildRequest, this);
        Hub.Subscribe<ServerActionRequestFailedEvent>(_ => _hasAskedToLeave = false, this);
        context.Pushes.Register<GuildSettingsChangedMessage>(OnGuildSettingsChanged);
        if (context.IsOfflineMode)
            CurrentGuildInfo = SampleGuilds.Own;
    }

    public bool HasGuildInfo { get; private set; }

    public long GuildId => HasGuildInfo ? CurrentGuildInfo.GuildId : _initialGuildId;

    public GuildInfo CurrentGuildInfo
    {
        get;
        set
        {
            // Every assignment counts as knowledge, even that of an empty guild, which means that
            // the player has none.
            field = value;
            HasGuildInfo = true;
        }
    }

    private IMessageHubService Hub => _context.MessageHub;

    /// <summary>
    /// Either source is enough, so whoever removes the guild has to clear both the info and the
    /// initial id.
    /// </summary>
    public bool IsInGuild() => (HasGuildInfo && CurrentGuildInfo.IsValidGuild()) || _initialGuildId > 0;

    public IDataRequestHandleRead<GuildDetailsInfo> GetPlayerGuildDetailsInfo(IStateChartDoActivity? activity)
    {
        // If the server doesn't find the guild, the details are empty, so OnOwnDetails and not
        // OnOwnDetailsFailed handles that case.
        var details = GetGuildDetailsInfo(_initialGuildId, activity);
        details.Completed += OnOwnDetails;
        details.Failed += OnOwnDetailsFailed;
        return details;
    }

    /// <summary>
    /// Offline, the given id is ignored and the details are those of the sample guild with id 104.
    /// </summary>
    public IDataRequestHandleRead<GuildDetailsInfo> GetGuildDetailsInfo(long guildId, IStateChartDoActivity? activity) => Read(
        new GetGuildDetailsInfoRequest(guildId),
        activity,
        offline: () => SampleGuilds.CreateDebugGuildDetailsInfo(SampleGuilds.Own.GuildId, _context.InfoService.Server.PlayerInfo.PlayerId),
        isEmptyIfNotFound: true);

    /// <summary>
    /// Without an offline answer, Read passes this to the request service even in offline mode.
    /// </summary>
    public IDataRequestHandleRead<List<GuildInfo>> GetSuggestedGuildsInfo() => Read<List<GuildInfo>>(new GetSuggestedGuildsRequest());

    public IDataRequestHandleRead<List<GuildInfo>> GetGuildsContainingName(string searchText) =>
        Read<List<GuildInfo>>(
            new SearchGuildsRequest(searchText), offline: () => [SampleGuilds.CreateDebugGuildInfo(SampleGuilds.Own.GuildId)]);

    public IDataRequestHandleRead<GuildRankingInfo> GetGuildRanking(IStateChartDoActivity? activity) =>
        Read<GuildRankingInfo>(new GetGuildRankingRequest(), activity);

    public void RequestCreateGuild(GuildInfo info, Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        _createGuildHandle.With(new(info.Name, info.Description, info.MinLevel, info.IsRestricted, info.Banner))
            .RequestIfNeeded(onSuccess, onFail);

    public void RequestChangeGuild(GuildInfo info, Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        _changeGuildSettingsHandle.With(new(info.Name, info.Description, info.MinLevel, info.IsRestricted, info.Banner))
            .RequestIfNeeded(onSuccess, onFail);

    public void RequestChangePlayerRole(
        int targetPlayerId, GuildRole targetRole, Action<GuildDetailsInfo> onSuccess, Action<PallmereErrorCode>? onFail) =>
        _changePlayerRoleHandle.With(new(targetPlayerId, (int)targetRole)).RequestIfNeeded(onSuccess, onFail);

    public void SetInitialGuildId(long guildId)
    {
        _initialGuildId = guildId;
        HasGuildInfo = false;
    }

    public void ResetGuildInfo()
    {
        if (_context.IsOfflineMode)
            return;
        // This has to come first, because the setter makes HasGuildInfo true and SetInitialGuildId
        // makes it false again. In the other order, the model would claim to know the guild after
        // the reset.
        CurrentGuildInfo = default;
        SetInitialGuildId(0);
    }

    public void ResetCachedData() => ResetGuildInfo();

    public void ResetRequestHandles()
    {
        // The requests are removed from the queue, so they would never end.
        _reads.Clear();
        _createGuildHandle.Reset();
        _changeGuildSettingsHandle.Reset();
        _changePlayerRoleHandle.Reset();
    }

    public void Dispose()
    {
        ResetRequestHandles();
        Hub.UnsubscribeAll(this);
        _context.Pushes.Unregister<GuildSettingsChangedMessage>();
    }

    private DataRequestHandle<T> Read<T>(
        IServerRequest request, IStateChartDoActivity? activity = null, Func<T>? offline = null, bool isEmptyIfNotFound = false)
    {
        if (_reads.GetValueOrDefault(request) is not DataRequestHandle<T> handle)
        {
            // Requests are records, so two separate requests for the details of guild 104 are
            // equal and find the same entry. The handle is stored before the request starts, as an
            // immediate answer would otherwise remove nothing and leave a finished handle behind.
            _reads[request] = handle = new DataRequestHandle<T> { RequestState = RequestState.InProgress };
            if (_context.IsOfflineMode && offline != null)
                _context.TimedTaskService.AddTask(ServerModelContext.OfflineDelay, _ => OnAnswer(offline()));
            else
                _context.RequestService.RequestData<T>(request, OnAnswer, OnError);
        }
        handle.Activity = activity;
        return handle;

        void OnAnswer(T answer)
        {
            // The entry is removed before the result is set, so a caller who reacts by asking
            // again starts a new request instead of getting this finished handle.
            _reads.Remove(request);
            handle.Result = answer;
        }

        void OnError(PallmereErrorCode code)
        {
            if (isEmptyIfNotFound && code == PallmereErrorCode.NOT_FOUND)
            {
                // Treats a missing guild as a successful but empty answer.
                OnAnswer(default!);
                return;
            }
            _reads.Remove(request);
            handle.RaiseError(code);
            handle.CompleteStateChartActivities();
        }
    }

    private void OnOwnDetails(GuildDetailsInfo details)
    {
        // An empty answer isn't copied, but it still settles the question, so HasGuildInfo is set
        // before the event is published.
        if (details.Guild.IsValidGuild())
            CurrentGuildInfo = details.Guild;
        HasGuildInfo = true;
        Hub.Publish(new GuildInfoReadyEvent());
    }

    private void OnOwnDetailsFailed(PallmereErrorCode code) => Hub.Publish(new GuildInfoFetchingFailedEvent());

    private void OnGuildSettingsChanged(GuildSettingsChangedMessage settings)
    {
        // Only the settings are replaced. The id, member count, loyalty points and creation time
        // stay.
        CurrentGuildInfo = CurrentGuildInfo with
        {
            Name = settings.Name,
            Description = settings.Description,
            MinLevel = settings.MinLevel,
            IsRestricted = settings.Restricted,
            Banner = settings.Banner,
        };
        Hub.Publish(new GuildSettingsChangedEvent(CurrentGuildInfo));
    }

    // Handles the loss of the guild's chat. It shows that the player was removed from the guild, or that the server is about to answer a
    // request to leave.
    private void OnPlayerLeft(ChatChannelLeftEvent left)
    {
        // Ignores other chat channels, and a player who is already without a guild.
        if (left.Channel != _chat.GetChatChannelName() || !IsInGuild())
            return;
        // Read before ChangeTo clears it. It can be null if only the id from the login was known.
        var name = CurrentGuildInfo.Name;
        // A positive id here would be enough for IsInGuild to stay true.
        _initialGuildId = 0;
        ChangeTo(default);
        if (!_hasAskedToLeave)
            Hub.Publish(new RemovedFromGuildEvent(name ?? ""));
    }

    private void ChangeTo(GuildInfo guild)
    {
        // Set before the event, so that subscribers who read the model see the new guild.
        CurrentGuildInfo = guild;
        Hub.Publish(new GuildUpdatedEvent(guild));
    }
}
