/*
 * Turns goal wrappers into configs and writes configs back into wrappers when the caller doesn't
 * know the concrete goal type. The overload without a type parameter picks the wrapper class by a
 * switch, while SetValueReflected goes the other way and finds the class in TypeConversions.
 */
namespace Pallmere.Pipeline;

/// <summary>Converts goals for tools that don't have the goal's quest. The goal's own id then stands in for the quest's.</summary>
public static class QuestConditionWrapperExtensions
{
    public static TConfig ToConfig<TConfig>(this IQuestConditionWrapper<TConfig> conditionWrapper) =>
        conditionWrapper.ToConfig(conditionWrapper.QuestConditionId);

    /// <summary>
    /// A wrapper class without a case here throws, so a new kind of goal needs its own line.
    /// </summary>
    public static IQuestCondition ToConfig(this IQuestConditionWrapper conditionWrapper) => conditionWrapper switch
    {
        ActionPerformedConditionWrapper wrapper => wrapper.ToConfig(),
        PayFromInventoryConditionWrapper wrapper => wrapper.ToConfig(),
        PlayerHasBuildingConditionWrapper wrapper => wrapper.ToConfig(),
        PlayerHasConditionWrapper wrapper => wrapper.ToConfig(),
        PlayerHasEncounteredAnimalConditionWrapper wrapper => wrapper.ToConfig(),
        PlayerHasRemovedConditionWrapper wrapper => wrapper.ToConfig(),
        PlayerHasSolvedWorldPuzzleConditionWrapper wrapper => wrapper.ToConfig(),
        PlayerHasUnveiledConditionWrapper wrapper => wrapper.ToConfig(),
        ResourceCollectedConditionWrapper wrapper => wrapper.ToConfig(),
        _ => throw new NotImplementedException("Missing case for " + conditionWrapper.GetType().Name),
    };

    public static void SetValueReflected<TConfig>(this IQuestConditionWrapper conditionWrapper, TConfig config) where TConfig : notnull
    {
        // Uses the runtime type of the config, so TConfig may also be an interface or a base type.
        var wrapperType = TypeConversions.ConfigToWrapper[config.GetType()];
        if (conditionWrapper.GetType() != wrapperType)
            throw new ArgumentException($"Can't set value of {config} for {conditionWrapper.GetType().Name}");

        // The overload is looked up by its exact parameters: the config type, then
        // IdToDataService.
        var setValue = wrapperType.GetMethod("SetValue", [config.GetType(), typeof(IdToDataService)])
            ?? throw new InvalidOperationException("Can't resolve SetValue method for " + wrapperType.Name);
        // Without this flag, an exception from SetValue would reach the caller inside a
        // TargetInvocationException.
        setValue.Invoke(conditionWrapper, BindingFlags.DoNotWrapExceptions, null, [config, IdToDataService.Instance], null);
    }
}
