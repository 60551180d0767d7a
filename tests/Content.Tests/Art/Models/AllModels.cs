/*
 * Collects the content's models by reflection and gives each a name and a function that builds it.
 * Find walks the public static methods, tries each with every combination of sample arguments, and
 * then adds the steps of the kits. Names lists the keys, and Make builds the model for one of
 * them. The lists are made once, when the class is first used, and the models at each call of
 * Make.
 */
using System.Reflection;

namespace Pallmere.Content.Tests;

/// <summary>
/// Finds all models: every public static method of the content that returns a <see cref="Sculptor"/> or a <see cref="Figure"/>, and every
/// step of every <see cref="ModelKit"/>.
/// </summary>
internal static class AllModels
{
    private const BindingFlags Shared = BindingFlags.Public | BindingFlags.Static;

    /// <summary>
    /// Must stay above Makers: static initializers run in the order of the text, and Find reads
    /// this property. Names in turn needs Makers.
    /// </summary>
    public static IReadOnlyDictionary<string, ModelKit> Kits { get; } = typeof(Sculptor).Assembly.GetTypes()
        .OrderBy(static type => type.Name, StringComparer.Ordinal)
        .SelectMany(static type => type.GetProperties(Shared))
        .Where(static property => property.PropertyType == typeof(ModelKit))
        .ToDictionary(
            static property => $"{property.DeclaringType!.Name}.{property.Name}", static property => (ModelKit)property.GetValue(null)!);

    private static readonly Dictionary<string, Func<SceneObject>> Makers = Find();

    public static IReadOnlyList<string> Names { get; } = [.. Makers.Keys];

    /// <summary>
    /// Builds a new object at each call and throws for a name that isn't in Names.
    /// </summary>
    public static SceneObject Make(string name) => Makers[name]();

    private static Dictionary<string, Func<SceneObject>> Find()
    {
        var makers = new Dictionary<string, Func<SceneObject>>();
        var methods = typeof(Sculptor).Assembly.GetTypes()
            .OrderBy(static type => type.Name, StringComparer.Ordinal)
            .SelectMany(static type => type.GetMethods(Shared))
            .Where(static method => method.ReturnType == typeof(Sculptor) || method.ReturnType == typeof(Figure));
        foreach (var method in methods)
        {
            foreach (var arguments in ArgumentsFor(method))
            {
                var name = $"{method.DeclaringType!.Name}.{method.Name}";
                // Counts up until the name is free: three sets of arguments give "Type.Method",
                // "Type.Method 2" and "Type.Method 3".
                for (var (plain, count) = (name, 2); makers.ContainsKey(name); count++)
                    name = $"{plain} {count}";
                // The method is invoked when the model is made, not here, so a model that throws
                // doesn't stop the search.
                makers[name] = method.ReturnType == typeof(Figure)
                    ? () => Kinds.Body(name, () => (Figure)method.Invoke(null, arguments)!)
                    : () => Kinds.Thing(name, () => (Sculptor)method.Invoke(null, arguments)!, Materials.Grassy);
            }
        }

        foreach (var (name, kit) in Kits)
        {
            // Steps run from 0 to LastStep inclusive. A LastStep of 2 gives three names ending in
            // 0, 1 and 2, while a kit with a single step keeps its plain name.
            foreach (var step in Enumerable.Range(0, kit.LastStep + 1))
                makers[kit.LastStep == 0 ? name : $"{name} {step}"] = () => kit.Make(step);
        }

        return makers;
    }

    /// <summary>Returns nothing for a method whose argument is a sculptor, because it adds a part and doesn't create a model.</summary>
    private static IEnumerable<object?[]> ArgumentsFor(MethodInfo method) => method.GetParameters().Aggregate(
        (IEnumerable<object?[]>)[[]],
        static (lists, parameter) => lists.SelectMany(list => SamplesOf(parameter).Select(sample => (object?[])[.. list, sample])));

    /// <summary>
    /// The order of the cases matters: given samples come before a default value, and both before
    /// the type. Type.Missing makes Invoke use the default. Colors alternate by position, so two
    /// neighboring color parameters differ.
    /// </summary>
    private static IEnumerable<object?> SamplesOf(ParameterInfo parameter) => parameter.ParameterType switch
    {
        _ when parameter.GetCustomAttribute<SamplesAttribute>() is { } samples => samples.Values,
        _ when parameter.IsOptional => [Type.Missing],
        var type when type == typeof(Sculptor) || type == typeof(Figure) => [],
        var type when type == typeof(int) => [3],
        var type when type == typeof(float) => [1f],
        var type when type == typeof(bool) => [false, true],
        var type when type == typeof(Color) => [parameter.Position % 2 == 0 ? Palette.Denim : Palette.Corn],
        { IsEnum: true } type => Enum.GetValues(type).Cast<object>(),
        var type => ValuesBeside(parameter.Member.DeclaringType!, type),
    };

    /// <summary>
    /// Takes values of exactly this type from the public static members of the method's own class.
    /// If there are none, the method is left out without an error.
    /// </summary>
    private static IEnumerable<object?> ValuesBeside(Type owner, Type type) =>
    [
        .. owner.GetFields(Shared).Where(field => field.FieldType == type).Select(static field => field.GetValue(null)),
        .. owner.GetProperties(Shared).Where(property => property.PropertyType == type).Select(static property => property.GetValue(null)),
    ];
}
