namespace Pallmere.Pipeline;

/// <summary>An asset that contains all records of one kind.</summary>
public abstract class ListConfigWrapper<T> : ConfiguredAsset
{
    public List<T>? Data;

    public void AddItem(T item) => (Data ??= []).Add(item);
}
