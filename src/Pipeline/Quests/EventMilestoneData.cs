/*
 * Adds one reward to the base quest data, with an empty wrapper as its default.
 */
namespace Pallmere.Pipeline;

public sealed class EventMilestoneData : BaseQuestData
{
    public ZoneIntDataWrapper Reward = new();
}
