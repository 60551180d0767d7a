using Newtonsoft.Json.Serialization;

namespace Pallmere.Shared.Json;

/// <summary>Writes dictionaries as arrays of pairs, so that keys can be records.</summary>
public sealed class DictionaryAsArrayResolver : DefaultContractResolver
{
    public static readonly DictionaryAsArrayResolver Instance = new();

    protected override JsonContract CreateContract(Type objectType) =>
        Array.Exists(objectType.GetInterfaces(), one => one.IsGenericType && one.GetGenericTypeDefinition() == typeof(IDictionary<,>))
            ? CreateArrayContract(objectType)
            : base.CreateContract(objectType);
}
