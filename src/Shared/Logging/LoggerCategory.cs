namespace Com.Tarvosk.Core.Frontend.Logger;

public sealed class LoggerCategory
{
    public string CategoryName = "";
    public List<TagSettings> TagSettingsEntries = [];
    public bool IsStillValid = true;

    /// <summary>Adds a tag with its levels and colour. If an entry of that name exists, it is only marked as still in use.</summary>
    public void AddTag(TagSettings newTag)
    {
        if (TagSettingsEntries.Find(entry => entry.TagName == newTag.TagName) is { } known)
        {
            known.IsStillValid = true;
            return;
        }
        TagSettingsEntries.Add(new TagSettings(
            newTag.TagName,
            CategoryName,
            newTag.Color,
            newTag.Verbose,
            newTag.Log,
            newTag.Info,
            newTag.Warning,
            newTag.Error,
            newTag.Exception));
    }

    public void RemoveInvalids() => TagSettingsEntries.RemoveAll(entry => !entry.IsStillValid);

    public override string ToString() => CategoryName;
}
