namespace Pallmere.Design;

/// <summary>
/// The order in which the lines of the sheets take effect, after all sheets have run and declared their keys, stages and quests.
/// </summary>
public enum Phase
{
    /// <summary>Templates refer to the assets of keys, and declare further keys and quests.</summary>
    Templates,

    /// <summary>Records that a word creates, unless a sheet adds its own.</summary>
    Defaults,
    Records,
    Changes,

    /// <summary>Values that are calculated from the finished records.</summary>
    Derived,

    /// <summary>Objects on maps. Their keys are complete by now.</summary>
    Objects,
    Maps,

    /// <summary>Records of entities, which can be objects on a map.</summary>
    Entities,
    Checks,
}
