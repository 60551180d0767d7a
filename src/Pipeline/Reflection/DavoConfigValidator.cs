namespace Pallmere.Pipeline;

public static class DavoConfigValidator
{
    /// <summary>Logs an error for every field that isn't set. Despite its name, it returns true if it found any.</summary>
    public static bool HasNoDefaultOrEmptyFields<T>(T target)
    {
        var hasReported = false;
        foreach (var field in typeof(T).GetFields())
        {
            var type = field.FieldType;
            var value = field.GetValue(target);
            var isPlainStruct = type is { IsValueType: true, IsPrimitive: false, IsGenericType: false };
            if (isPlainStruct ? !ReflectionUtils.IsDefault(value, type) : value is not null)
                continue;
            var fault = isPlainStruct
                ? "has its default value! Make sure to initialize it properly."
                : "is null! Make sure to also set it here.";
            Log.Error($"{typeof(T).Name} field ({field.Name}) {fault}");
            hasReported = true;
        }

        return hasReported;
    }
}
