namespace Pallmere.Design.Tests;

/// <summary>How a stretch of play went: its time, and what came in and went out.</summary>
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

    /// <summary>In which no quest could be brought on, though orders and tasks could be filled.</summary>
    public TimeSpan LongestWait { get; private set; }

    /// <summary>In which there was nothing to do at all.</summary>
    public TimeSpan LongestIdle { get; private set; }

    /// <summary>All of it, of what was played.</summary>
    public TimeSpan TotalIdle { get; private set; }

    /// <summary>Without the energy that comes back by itself.</summary>
    public IReadOnlyDictionary<(MainFeature Source, Key Currency), int> Income => _income;

    public Flow this[Key currency] => _flows[currency];

    /// <summary>The daily challenge pays at once, in the middle of whatever action has finished a task.</summary>
    public void NoteChallengeReward(IEnumerable<ZoneIntData> rewards) => _fromChallenge.AddRange(rewards);

    public void Advance(TimeSpan span) => (Played, _wait, _idle) = (Played + span, default, default);

    public void PassTime(TimeSpan span) => Wait(span, idle: default);

    public void Idle(TimeSpan span)
    {
        TotalIdle += span;
        Wait(span, _idle + span);
    }

    /// <summary>The amounts around one action. What has grown since the last one is energy that came back.</summary>
    public void Book(MainFeature source, int[] before, int[] after, bool isForStory)
    {
        foreach (var (i, currency) in Currencies.Index())
        {
            var (flow, change) = (_flows[currency], after[i] - before[i]);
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
        (Played, _wait, _idle) = (Played + span, _wait + span, idle);
        (LongestWait, LongestIdle) = (_wait > LongestWait ? _wait : LongestWait, _idle > LongestIdle ? _idle : LongestIdle);
    }

    public sealed class Flow
    {
        public int In { get; set; }

        public int Out { get; set; }

        public int OutForStory { get; set; }

        public int Least { get; set; } = int.MaxValue;
    }
}
