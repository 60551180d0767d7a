namespace Pallmere.Design.Tests;

/// <summary>Records how a period of play went: its duration, and the income and expenses.</summary>
public sealed class Accounts
{
    public static readonly Key[] Currencies = [SoftCurrency, Energy, MergeTwoEnergy, HardCurrency, CharacterXp];

    private readonly Dictionary<Key, Flow> _flows = Currencies.ToDictionary(currency => currency, _ => new Flow());
    private readonly Dictionary<(MainFeature Source, Key Currency), int> _income = [];
    private readonly List<ZoneIntData> _fromChallenge = [];
    private int[]? _last;
    private TimeSpan _wait;
    private TimeSpan _idle;

    public TimeSpan Played { get; private set; }

    /// <summary>The longest time in which no quest could be continued, although orders and tasks could be completed.</summary>
    public TimeSpan LongestWait { get; private set; }

    /// <summary>The longest time in which there was nothing to do at all.</summary>
    public TimeSpan LongestIdle { get; private set; }

    /// <summary>The total time in which there was nothing to do.</summary>
    public TimeSpan TotalIdle { get; private set; }

    /// <summary>The income by source, without energy that regenerates by itself.</summary>
    public IReadOnlyDictionary<(MainFeature Source, Key Currency), int> Income => _income;

    public Flow this[Key currency] => _flows[currency];

    /// <summary>Records the reward of a daily challenge. It is given at once, during the action that has completed a task.</summary>
    public void NoteChallengeReward(IEnumerable<ZoneIntData> rewards) => _fromChallenge.AddRange(rewards);

    public void Advance(TimeSpan span)
    {
        Played = Played + span;
        _wait = default;
        _idle = default;
    }

    public void PassTime(TimeSpan span) => Wait(span, idle: default);

    public void Idle(TimeSpan span)
    {
        TotalIdle += span;
        Wait(span, _idle + span);
    }

    /// <summary>Records the amounts before and after an action. An increase since the previous action is regenerated energy.</summary>
    public void Book(MainFeature source, int[] before, int[] after, bool isForStory)
    {
        foreach (var (i, currency) in Currencies.Index())
        {
            var flow = _flows[currency];
            var change = after[i] - before[i];
            flow.In += before[i] - (_last ?? before)[i] + Math.Max(change, 0);
            flow.Out -= Math.Min(change, 0);
            flow.OutForStory -= isForStory ? Math.Min(change, 0) : 0;
            flow.Least = Math.Min(flow.Least, after[i]);
            var fromChallenge = _fromChallenge.Where(reward => reward.ZoneType == currency).Sum(reward => reward.Value);
            Add(MainFeature.DailyChallenge, currency, fromChallenge);
            Add(source, currency, Math.Max(change - fromChallenge, 0));
        }

        _fromChallenge.Clear();
        _last = after;
    }

    public override string ToString() => FormattableString.Invariant(
        $"{Played.TotalMinutes:0} min, longest wait {LongestWait.TotalMinutes:0.#} min (idle {LongestIdle.TotalMinutes:0.#}); ")
        + string.Join("; ", _flows.Select(flow => $"{flow.Key} +{flow.Value.In} -{flow.Value.Out} (story -{flow.Value.OutForStory})"));

    private void Add(MainFeature source, Key currency, int amount)
    {
        if (amount > 0)
            _income[(source, currency)] = _income.GetValueOrDefault((source, currency)) + amount;
    }

    private void Wait(TimeSpan span, TimeSpan idle)
    {
        Played = Played + span;
        _wait = _wait + span;
        _idle = idle;
        LongestWait = _wait > LongestWait ? _wait : LongestWait;
        LongestIdle = _idle > LongestIdle ? _idle : LongestIdle;
    }

    public sealed class Flow
    {
        public int In { get; set; }

        public int Out { get; set; }

        public int OutForStory { get; set; }

        public int Least { get; set; } = int.MaxValue;
    }
}
