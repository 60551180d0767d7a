/*
 * Assigns a loosely typed asset to a typed field.
 */
namespace Pallmere.Pipeline;

public static class WrapperUtils
{
    internal const string TypeAdvice =
        ".\nEither loosen the type restrictions in the config or change the value you want to apply to an allowed type.";

    /// <summary>
    /// An asset that isn't alive clears the target. One of the wrong type throws before the
    /// assignment, so the target keeps its value.
    /// </summary>
    public static void ApplyAssignment<TField, TConfig>(ConfiguredAsset? refData, ref TField? target, string fieldName)
        where TField : ConfiguredAsset =>
        target = !refData.IsAlive() ? null : refData as TField ?? throw new InvalidOperationException(
            $"Could not set '{typeof(TConfig).Name}.{fieldName}' to {refData.Name} - Expected type: {typeof(TField).Name}, "
            + $"Applied type: {refData.GetType().Name}{TypeAdvice}");
}
