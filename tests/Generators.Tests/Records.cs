using Pallmere.Core.Json;

namespace Pallmere.Generators.Tests;

[JsonResolver(typeof(IList<Field>))]
public sealed partial class Resolver;

public enum Crop
{
    None,
    Wheat,
    Corn,
}

[JsonRecord]
public struct FieldId
{
    public static readonly FieldId Invalid = default;

    public int Key;

    public FieldId(int key) => Key = key;

    [FormatIgnore]
    public readonly bool IsValid => Key != 0;
}

/// <summary>Contains a member of every kind that is changed in place while reading.</summary>
[JsonRecord]
public struct Field
{
    public readonly FieldId KeyId => Id;

    public FieldId Id;
    public Crop Crop;
    public string Name;
    public float Wetness { get; set; }
    public FieldId Neighbour { get; set; }
    public List<int> Cells;
    public Crop[] Rotation;
    public HashSet<Crop> Allowed;
    public Dictionary<Crop, int> Yields;
    public DateTime? Watered;
    public INamed Owner;

    private int _hidden;

    public readonly int this[int index] => Cells[index] + _hidden;
}

[JsonRecord]
public interface INamed : IDisposable
{
    string Name { get; }
}

public class Place
{
    public FieldId PlaceId;
    public int Rent = 5;
}

/// <summary>Has a second name for an inherited member, and its own default value.</summary>
[JsonRecord]
public class Farm : Place
{
    public FieldId KeyId
    {
        get => PlaceId;
        set => PlaceId = value;
    }

    public List<Field> Fields;
    public int Workers = 3;
}

/// <summary>Can only be created with the values of its members.</summary>
[JsonRecord]
public class Contract(Crop crop, int amount)
{
    public Crop Crop { get; } = crop;
    public int Amount = amount;
    public object Seal => this;
}

[JsonRecord]
public class Letter
{
    public required int Pages;
    public Version Unformatted;

    [JsonRecord]
    public struct Stamp
    {
        public int Value;
    }
}
