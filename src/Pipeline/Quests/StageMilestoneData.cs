/*
 * Adds a number of points, 0 by default, to the base quest data.
 */
namespace Pallmere.Pipeline;

public sealed class StageMilestoneData : BaseQuestData
{
    public int Points;
}
