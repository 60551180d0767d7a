namespace Pallmere.Design.Tests;

/// <summary>
/// Plays with actions only, in visits that are spread over the day, and buys nothing. It doesn't know any quest by name. In each turn it
/// reads the open goals, finds out from the design what they need, and does the first thing that is possible. While it has to wait, it
/// completes orders.
/// </summary>
public sealed partial class SimulatedPlayer(ZoneSimulation game, DateTime start)
{
    // The seconds that a person needs for each action, including walking and looking.
    private const int Tap = 2, Errand = 6, Journey = 15, DialogLine = 4, Glance = 10;

    private DateTime _visitStart = start;
    private bool _hasActed;
    private bool _isPassingTime;
    private EntityId _elsewhere;

    public TimeSpan Visit { get; init; } = TimeSpan.FromMinutes(25);

    public int VisitsADay { get; init; } = 2;

    public DateTime Now { get; private set; } = start;

    /// <summary>The time of play without the hours between the visits.</summary>
    public TimeSpan Played { get; private set; }

    public List<IZoneAction> Actions { get; } = [];

    /// <summary>The record of time, income and expenses. It can be replaced to begin a new period.</summary>
    public Accounts Accounts { get; set; } = new();

    /// <summary>Whether the player also earns every star and clears every stage.</summary>
    public bool IsThorough { get; set; }

    /// <summary>Called before each turn.</summary>
    public Action? BeforeTurn { get; set; }

    public Action<IZoneAction>? AfterAction { get; set; }

    private TimeSpan FromVisitToVisit => TimeSpan.FromDays(1) / VisitsADay;

    private IZoneGameDesign Design => game.GameDesign;

    /// <summary>The seed for random results that a server would determine.</summary>
    private ulong NextSeed => (ulong)Actions.Count;

    private EntityId Here => game.StageLogic.CurrentStage;

    /// <summary>The active quests that a player can see.</summary>
    public List<EntityId> OpenQuests => [.. game.Quests.GetAllActiveQuests(sort: true, excludeHidden: true)];

    /// <param name="quest">The names of the stage and the quest, such as "Chalkstep/Blast".</param>
    public void PlayThrough(string quest) => PlayUntil(() => game.Quests.IsQuestCompleted(DesignIds.Of(quest)));

    /// <summary>Describes what the player has, including unused goods, and how much of the time there was nothing to do.</summary>
    public override string ToString()
    {
        var heaps = game.StorageLogic.GetAllStorageItems().Where(item => item.Value > 200).OrderByDescending(item => item.Value);
        var held = Accounts.Currencies[..^1].Select(currency => AmountOf(currency) * currency).Concat(heaps);
        return FormattableString.Invariant($"level {game.LevelXpLogic.Level}, {CountFinishedPieces()} finished pieces on the workbench, ")
            + FormattableString.Invariant($"idle {Accounts.TotalIdle / Accounts.Played:P0}; ")
            + string.Join(", ", held.Select(item => $"{item.Value} {DesignIds.NameOf(item.ZoneType)}"));
    }

    /// <summary>Plays until the condition is met. No new level or dialog is left unconfirmed.</summary>
    public void PlayUntil(Func<bool> isDone)
    {
        var limit = Played + TimeSpan.FromHours(30);
        while (!isDone())
        {
            if (Played > limit)
                Assert.Fail($"Stuck at level {game.LevelXpLogic.Level} with {string.Join(", ", OpenQuests.Select(game.Quests.GetName))}.");
            BeforeTurn?.Invoke();
            TakeTurn();
        }

        ReadNews();
    }

    public void TravelTo(EntityId stage)
    {
        Load(stage);
        Execute(new ZoneSwitchStageAction { StageId = stage }, Journey);
    }

    private void TakeTurn()
    {
        _hasActed = false;
        _isPassingTime = false;
        _elsewhere = default;
        _claims.Clear();
        ReadNews();
        JoinIn();
        ClaimStars();
        DoChores();
        BuildEarly();
        foreach (var quest in InOrderOfWhim(OpenQuests).TakeWhile(_ => !_hasActed))
            Pursue(quest);
        if (IsThorough)
            ClearStages();
        PlayEvents();
        if (!_hasActed && _elsewhere.IsInvalid)
        {
            _isPassingTime = true;
            Earn(isUrgent: OpenQuests.Count == 0);
        }

        if (_hasActed)
            return;
        if (_elsewhere.IsValid)
            TravelTo(_elsewhere);
        else
            Pass(Glance, Accounts.Idle);
    }

    private void ReadNews()
    {
        foreach (var level in game.LevelXpLogic.UnconfirmedLevelUps.TakeWhile(_ => _decision is null).ToList())
            Execute(new ZoneConfirmLevelUpAction { Level = level }, Errand);
        while (_decision is null && game.DialogLogic.TryGetDialogOn(Here, out var dialog))
            Execute(new ZoneRemoveDialogAction { Id = dialog.Id }, 2 * DialogLine);
    }

    /// <summary>
    /// Carries out an action and ends the turn, because the action changes the state on which the plan is based. An action on another stage
    /// waits until nothing is left to do on this one.
    /// </summary>
    private void Act(IZoneAction action, int seconds, EntityId on = default)
    {
        if (_hasActed)
            return;
        if (on.IsValid && on != Here)
        {
            GoTo(on);
            return;
        }

        _hasActed = true;
        Execute(action, seconds);
    }

    private void GoTo(EntityId stage)
    {
        if (_elsewhere.IsInvalid && game.StageLogic.IsStagePlayable(stage, Now))
            _elsewhere = stage;
    }

    private void Execute(IZoneAction action, int seconds)
    {
        if (_onlyDecides)
        {
            _decision ??= action;
            _hasActed = true;
            return;
        }

        var before = Array.ConvertAll(Accounts.Currencies, TotalOf);
        action.ExecutionTime = Now;
        game.ExecuteZoneAction(action);
        Actions.Add(action);
        AfterAction?.Invoke(action);
        Accounts.Book(action.FeatureMainType, before, Array.ConvertAll(Accounts.Currencies, TotalOf), isForStory: !_isPassingTime);
        Pass(seconds, _isPassingTime ? Accounts.PassTime : Accounts.Advance);
    }

    private void Pass(int seconds, Action<TimeSpan> book)
    {
        var span = TimeSpan.FromSeconds(seconds);
        book(span);
        Now = Now + span;
        Played = Played + span;
        if (Now - _visitStart >= Visit)
            Now = _visitStart += FromVisitToVisit;
    }

    /// <summary>Returns the amount of a currency. For experience this is everything that the player has ever gained.</summary>
    private int TotalOf(Key currency) => currency == CharacterXp
        ? game.LevelXpLogic.Xp + Enumerable.Range(1, game.LevelXpLogic.Level - 1).Sum(Economy.ExperienceToLeave)
        : AmountOf(currency);

    private int AmountOf(Key item) => game.ItemLogic.GetAmount(item, Now);

    private Key TypeOf(EntityId entity) => game.ZoneTypeLogic.Get(entity);

    private EntityId StageOf(EntityId entity) => Design.StageObjects.TryGet(entity)?.StageId ?? HomeStage;

    private List<EntityId> All(Key type) => [.. game.EntityQuery.GetAll(Has.LocationState, type)];

    private static bool Is(Key type, ZoneArchetype archetype) => ZoneKeyLookUp.HasArchetypeType(type, archetype);
}
