/*
 * Fills the account and level dropdowns of the login screen and translates their positions into
 * the values a game start needs. OnStarted restores the previous choices, and
 * RefreshAvailableAccounts then builds _listed, which ties each position of the account dropdown
 * to a PredefinedAccounts value. The getters read the controls at the time of the call, so they
 * give a useful account only after OnStarted. The server is always the offline one.
 */
using System.Globalization;

namespace Pallmere.Game.Player;

/// <summary>
/// The numbers are positions in PredefinedAccountLabels and are also remembered as the last
/// selected account, so both the values and the order of the labels must change together.
/// </summary>
public enum PredefinedAccounts
{
    LastUsedAccount = 0,
    NewAccount = 1,
    NewAccountSkipTutorial = 2,
    NewAccountSkipTutorialParticipateInEvents = 3,
    OfflineState = 4,
    OfflineBeforeStage1 = 5,
    OfflineBeforeStage2 = 6,
    OfflineBeforeStage3 = 7,
    OfflineBeforeStage4 = 8,
}

/// <summary>The options of the login screen.</summary>
public sealed class LoginOptionsScreen : Component
{
    private const string StartLevelKey = "start_level";
    private const int MaxLevel = 99;

    /// <summary>The labels of the <see cref="PredefinedAccounts"/>.</summary>
    private static readonly (string Label, AccountSelection Selection)[] PredefinedAccountLabels =
    [
        ("Last Used Account", AccountSelection.LastUsedAccount),
        ("Create New Account", AccountSelection.NewAccount),
        ("Create New Account (Skip Tutorial)", AccountSelection.NewAccountSkipTutorial),
        ("Create New Account (Skip Tutorial & Event Participation)", AccountSelection.NewAccountSkipTutorialParticipateInEvents),
        ("Offline State", AccountSelection.OfflineState),
        ("Offline Before Stage 1", AccountSelection.FromIncludedSaveFile("before_stage_1")),
        ("Offline Before Stage 2", AccountSelection.FromIncludedSaveFile("before_stage_2")),
        ("Offline Before Stage 3", AccountSelection.FromIncludedSaveFile("before_stage_3")),
        ("Offline Before Stage 4", AccountSelection.FromIncludedSaveFile("before_stage_4")),
    ];

    [Install] public INetworkService NetworkService = null!;
    [Install] public IZoneActionFilePersistenceService ZoneActionFilePersistenceService = null!;

    [UiRef] public Dropdown AccountSelectionDropdown = null!;
    [UiRef] public Dropdown LevelSelectionDropdown = null!;
    [UiRef] public Toggle UseSSO = null!;
    [UiRef] public SceneObject SsoWarning = null!;

    private List<PredefinedAccounts> _listed = [];

    public static ServerDefinitions.Server GetSelectedServer() => ServerDefinitions.Servers[ServerDefinitions.ServerId.Offline];

    /// <summary>
    /// Position 0 stands for level 1, shown as "Don't override Level", and position 4 for "Level
    /// 5".
    /// </summary>
    public int GetSelectedLevelIndex() => LevelSelectionDropdown.Value;

    /// <summary>
    /// The position can't be cast to the enum, because _listed leaves accounts out. Without a save
    /// file, position 3 is OfflineBeforeStage1, whose value is 5.
    /// </summary>
    public PredefinedAccounts GetSelectedPredefinedAccount() => _listed[AccountSelectionDropdown.Value];

    public AccountSelection GetSelectedAccount() => PredefinedAccountLabels[(int)GetSelectedPredefinedAccount()].Selection;

    /// <summary>
    /// A toggle that is on but can't be operated counts as off.
    /// </summary>
    public bool GetSingleSignOnEnabled() => UseSSO is { Interactable: true, IsOn: true };

    protected override void OnStarted()
    {
        LevelSelectionDropdown.SetOptions(Enumerable.Range(1, MaxLevel - 1).Select(level => level == 1 ? "Don't override Level" : $"Level {level}"));
        LevelSelectionDropdown.Value = Math.Max(0, StoredLevelIndex());
        RefreshAvailableAccounts();
        AccountSelectionDropdown.Changed.Add(_ => OnAccountSelectionChanged());
        UseSSO.Changed.Add(isOn => SsoWarning.ActiveSelf = isOn);
    }

    /// <summary>
    /// A stored level wins over the last selected position. It counts from 1, so "5" becomes
    /// position 4; text that is no number becomes -1, which OnStarted raises to 0.
    /// </summary>
    private int StoredLevelIndex() => NetworkService.ObfuscateDataService.TryLoad(StartLevelKey, out var text)
        ? (int.TryParse(text, CultureInfo.InvariantCulture, out var level) ? level : 0) - 1
        : PallmereLoginOptions.GetLastSelectedStartLevelIndex();

    private void RefreshAvailableAccounts()
    {
        // The offline server has no accounts, so the last one can't be used again.
        _listed = [.. Enum.GetValues<PredefinedAccounts>().Except([PredefinedAccounts.LastUsedAccount])];
        if (!ZoneActionFilePersistenceService.SaveFileExists())
            _listed.Remove(PredefinedAccounts.OfflineState);

        AccountSelectionDropdown.SetOptions(_listed.Select(account => PredefinedAccountLabels[(int)account].Label));
        // IndexOf gives -1 if the remembered account isn't listed now, and the first entry is
        // selected instead.
        AccountSelectionDropdown.Value =
            Math.Max(0, _listed.IndexOf((PredefinedAccounts)PallmereLoginOptions.GetLastSelectedAccountIndex()));
        // Called directly, because OnStarted adds the handler for changes only after this method
        // has run.
        OnAccountSelectionChanged();
    }

    private void OnAccountSelectionChanged()
    {
        // The level can be chosen only for accounts that skip the tutorial. Each change of account
        // also turns single sign-on off, so it has to be chosen again.
        LevelSelectionDropdown.Interactable = GetSelectedAccount().SkipTutorial;
        if (UseSSO.Interactable)
            UseSSO.IsOn = false;
    }
}
