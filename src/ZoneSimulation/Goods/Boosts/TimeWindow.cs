namespace Modules.ZoneSimulation.Logic;

/// <summary>A period that includes both its start and its end.</summary>
internal readonly record struct TimeWindow(DateTime Start, DateTime End)
{
    public TimeWindow(DateTime start, TimeSpan length)
        : this(start, start + length)
    {
    }

    /// <summary>Returns the time of a boost. One without a duration lasts until it is stopped.</summary>
    public static TimeWindow OfBoost(DateTime start, TimeSpan duration) =>
        duration == TimeSpan.Zero ? new(start, DateTime.MaxValue) : new(start, duration);

    public bool Overlaps(TimeWindow other) => Start <= other.End && End >= other.Start;

    public bool Encloses(TimeWindow other) => Start <= other.Start && End >= other.End;
}
