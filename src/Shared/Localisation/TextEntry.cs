namespace Com.Tarvosk.Core.Frontend.Localization;

/// <summary>One text of a component that shows several.</summary>
public abstract class TextEntry
{
    public string Key { get; set; } = "";

    public int PluralCount { get; set; }

    public abstract string GetName();

    public abstract bool IsTextSet();

    public abstract void SetText(string text);
}
