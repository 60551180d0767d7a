/*
 * Combines conditions by counting the parts that are met and comparing the count with an inclusive
 * range, which the factory methods choose.
 */
namespace Pallmere.Game.Story;

/// <summary>A condition that is met when all, any or none of its parts are met.</summary>
public sealed class CombinedCondition : BaseCompleteCondition
{
    private readonly BaseCompleteCondition[] _parts;
    private readonly int _least;
    private readonly int _most;

    private CombinedCondition(BaseCompleteCondition[] parts, int least, int most) => (_parts, _least, _most) = (parts, least, most);

    public static CombinedCondition All(params BaseCompleteCondition[] parts) => new(parts, parts.Length, parts.Length);

    /// <summary>
    /// Without parts the range is 1 to 0, which is never met, while All without parts is met at
    /// once.
    /// </summary>
    public static CombinedCondition Any(params BaseCompleteCondition[] parts) => new(parts, 1, parts.Length);

    public static CombinedCondition Not(BaseCompleteCondition part) => new([part], 0, 0);

    public override bool IsCompleted()
    {
        // With three parts, Any accepts a count of 1 to 3 and All only 3.
        var count = 0;
        foreach (var part in _parts)
            count += part.IsCompleted() ? 1 : 0;
        return count >= _least && count <= _most;
    }

    /// <summary>
    /// A shallow copy would share the parts between playbacks, and the second Init of a part would
    /// throw.
    /// </summary>
    public override BaseCompleteCondition Copy() =>
        new CombinedCondition(Array.ConvertAll(_parts, static part => part.Copy()), _least, _most);

    protected override void InitCondition() => Array.ForEach(_parts, part => part.Init(Locator));

    protected override void UninitCondition()
    {
        foreach (var part in _parts.Where(static part => part.IsInitialized))
            part.Uninit();
    }
}
