namespace Pallmere.Game.Tests;

/// <summary>
/// The base class of tests with the request service. The server answers when the test wants it to, or doesn't exist, and the simulation
/// only records the actions.
/// </summary>
public abstract class ServerStage : ServiceStage
{
    private readonly InfoService _info = new();

    protected ServerRequestService Service { get; private set; } = null!;

    protected MultiplayerDataChangedService Pushes { get; } = new();

    protected IServerInfo Server => _info.Server;

    /// <summary>The requests that have been sent and not answered yet.</summary>
    protected Queue<Post> Posts { get; } = [];

    /// <summary>The actions that were carried out, and everything that the test adds.</summary>
    protected List<object> Story { get; } = [];

    protected List<EventTimesEntry> MovedEvents { get; } = [];

    protected bool ZoneRefuses { get; set; }

    /// <summary>Whether the player's work is still on its way to the server.</summary>
    protected bool IsWorkOnItsWay { get; set; }

    protected bool IsServerSilent { get; set; }

    /// <summary>Gives the answer that a silent server owes.</summary>
    protected Action AnswerLate { get; private set; } = null!;

    protected int BracketSize { get; set; } = 20;

    /// <summary>How many of the event's seven days have passed when the test begins.</summary>
    protected double DaysOver { get; set; } = 6.5;

    protected int OwnPoints { get; set; } = 21;

    protected Locale Language { get; set; } = Locale.en_DK;

    protected void StartOffline()
    {
        Start(offline: true);
        Pass(1.5);
    }

    /// <summary>Starts the service online and answers its first request, which is for the announcements.</summary>
    protected void StartOnline(string announcements = "[]")
    {
        Start(offline: false);
        Send().Answer($$"""{"announcements":{{announcements}}}""");
    }

    protected Post Send()
    {
        Service.SendNextRequest();
        return Posts.Dequeue();
    }

    /// <summary>Lets the queue's own chart decide what is sent next, instead of the test.</summary>
    protected void RunQueue()
    {
        var queue = new NetworkServerRequestQueueState
        {
            ServerRequestService = Service, NetworkService = Service.NetworkService, SystemPopupService = Service.SystemPopupService,
            MessageHub = Hub,
            ZoneActionQueueService = Answers.Of<IZoneActionQueueService>(
                ("CreateBatchFromBuffer", _ => null), ("HasQueuedZoneActionBatch", _ => IsWorkOnItsWay)),
        };
        StateChartFactory.Create(queue.SetupStateChart).Start();
    }

    protected void DeliverWork()
    {
        IsWorkOnItsWay = false;
        Hub.Publish(new ZoneActionPersistedEvent());
    }

    protected void Push(string className, string json) => Pushes.OnDataReceived(new DataNetworkMessage(className, json));

    protected Action Note(string line) => () => Story.Add(line);

    protected void NoteFailure(PallmereErrorCode code) => Story.Add(code);

    protected IStateChartDoActivity Work(string line) => Answers.Of<IStateChartDoActivity>(("Complete", _ => Tell(line)));

    private bool Tell(object line)
    {
        Story.Add(line);
        return true;
    }

    private void Start(bool offline)
    {
        var eventStart = Clock.GetDateTimeNow().AddDays(-DaysOver);
        var character = Answers.Of<IZoneCharacterCustomizationDataProvider>(
            ("CharacterName", _ => "Wren"), ("Customization", _ => InventedRankings.StandardLook));
        _info.Player = Answers.Of<IZonePlayerInfo>(("Customization", _ => character));
        Pushes.Start();
        Service = new ServerRequestService
        {
            NetworkService = Answers.Of<INetworkService>(
                ("SessionInfo", _ => offline ? null : new SessionInfo(new PortalPlayResponsePayload { AccountId = 7 }, cached: false)),
                ("RequestUniversal", Take), ("RequestData", Take), ("RequestAction", Take), ("Ping", Reply)),
            NetworkInfoService = Answers.Of<INetworkInfoService>(("IsOfflineMode", _ => offline)),
            ZoneSimulationService = Answers.Of<IZoneSimulationService>(("ExecuteServerAction", args => !ZoneRefuses && Tell(args[0]!))),
            TimeProvider = Clock,
            TimedTaskService = Tasks,
            MessageHub = Hub,
            InfoService = _info,
            MultiplayerDataChangedService = Pushes,
            GuildChatService = Answers.Of<IGuildChatService>(("GetChatChannelName", _ => $"guild-{Server.GuildInfo.GuildId}")),
            LocalizationServiceWrapper = Answers.Of<ILocalizationServiceWrapper>(("GetCurrentLanguage", _ => Language)),
            EventRankingService = Answers.Of<IEventRankingService>(
                ("GetRankingBracketSize", _ => BracketSize), ("GetTimes", _ => (eventStart, eventStart.AddDays(7))),
                ("GetOwnPoints", _ => OwnPoints)),
            EventService = Answers.Of<IEventService>(("SetEventTimesInfo", Move)),
            SystemPopupService = Answers.Of<ISystemPopupService>(("ShowOfflineIndicator", _ => null), ("HideOfflineIndicator", _ => null)),
        };
        Service.Start();

        object? Take(object?[] args)
        {
            Posts.Enqueue(new Post((IServerRequest)args[0]!, (Delegate)args[1]!, (Action<PallmereErrorCode>)args[2]!));
            return null;
        }

        object? Reply(object?[] args)
        {
            AnswerLate = (Action)args[0]!;
            if (!IsServerSilent)
                AnswerLate();
            return null;
        }

        object? Move(object?[] args)
        {
            MovedEvents.Add((EventTimesEntry)args[0]!);
            return null;
        }
    }

    protected sealed record Post(IServerRequest Request, Delegate OnSuccess, Action<PallmereErrorCode> Fail)
    {
        public string Wire => $"{Request.RequestEndpoint} {PallmereJsonConvert.SerializeObject(Request)}";

        public void Answer(string payload) =>
            OnSuccess.DynamicInvoke(PallmereJsonConvert.DeserializeObject(payload, OnSuccess.GetType().GetGenericArguments()[0]), null);

        public void Answer(List<DataNetworkMessage> data, List<DataZoneAction> actions) => OnSuccess.DynamicInvoke(data, actions);
    }
}
