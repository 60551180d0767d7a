namespace Pallmere.Pipeline;

public sealed class QuestConditionsData
{
    /// <summary>Two conditions, one of which is enough.</summary>
    public ZoneQuestOrConditionConfigWrapper OrConditionConfig = new();

    public List<IQuestConditionWrapper>? Conditions = [];
}
