namespace Pallmere.Game.Social;

/// <summary>Edits the name of a guild, its description, and the conditions for joining.</summary>
public sealed class GuildSettingsMainPanelView : Component
{
    [UiRef] public Button BannerButton = null!;
    [UiRef] public GuildBannerImage Banner = null!;
    [UiRef] public InputField NameField = null!;
    [UiRef] public Label NameLengthHint = null!;
    [UiRef] public InputField DescriptionField = null!;
    [UiRef] public ButtonListBox RequiredLevelListBox = null!;

    private ZoneGuildConfig _config = null!;

    public void OnLoaded(Action onChanged)
    {
        NameField.Changed.Add(_ => onChanged());
        DescriptionField.Changed.Add(_ => onChanged());
    }

    /// <summary>Shows the settings. The required level can't be higher than the player's own.</summary>
    public void Init(ZoneGuildConfig config, int playerLevel, GuildInfo guild)
    {
        _config = config;
        NameField.CharacterLimit = config.MaxNameLength;
        DescriptionField.CharacterLimit = config.MaxDescriptionLength;
        NameField.Text = guild.Name;
        DescriptionField.Text = guild.Description;
        NameLengthHint.Text = Loca.GetText(LocaKeys.Guild.nameInputMinLength, [$"{config.MinNameLength}"]);
        var levels = Enumerable.Range(config.MinLevel, Math.Max(1, Math.Min(config.MaxLevel, playerLevel) - config.MinLevel + 1));
        RequiredLevelListBox.Init(
            [.. levels.Select(static level => $"{level}")], localizeStrings: false, guild.MinLevel - config.MinLevel,
                allowOptionCycling: false);
    }

    /// <summary>Returns the settings that this panel edits.</summary>
    public GuildInfo Read() => new()
    {
        Name = NameField.Text,
        Description = DescriptionField.Text,
        MinLevel = _config.MinLevel + RequiredLevelListBox.SelectedIndex,
    };

    public bool AreAllOptionsValid() =>
        IsValid(NameField.Text, Math.Max(1, _config.MinNameLength), _config.MaxNameLength)
        && IsValid(DescriptionField.Text, _config.MinDescriptionLength, _config.MaxDescriptionLength);

    private static bool IsValid(string text, int shortest, int longest) =>
        text.Length >= shortest && text.Length <= longest && text.EnumerateRunes().All(Fonts.Has);
}
