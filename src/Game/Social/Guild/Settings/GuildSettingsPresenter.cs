namespace Pallmere.Game.Social;

/// <summary>The data of the screen. The default values are used to found a new guild.</summary>
public sealed record GuildMainPanelViewData(GuildInfo GuildInfo = default, bool EnterEditMode = false) : IUiData;

/// <summary>Founds a guild or changes the player's. The cost of founding is taken when the server has answered.</summary>
public sealed class GuildSettingsPresenter : GameUiView
{
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ISettingsService SettingsService = null!;
    [Install] public IMainHudService MainHudService = null!;

    [UiRef] public Label TitleText = null!;
    [UiRef] public Toggle HeaderGeneralToggle = null!;
    [UiRef] public Toggle HeaderBannerToggle = null!;
    [UiRef] public GuildSettingsMainPanelView MainPanel = null!;
    [UiRef] public GuildSettingsBannerPanelView BannerPanel = null!;
    [UiRef] public Button CancelButton = null!;
    [UiRef] public RequestButtonWidget CreateGuildButton = null!;
    [UiRef] public RequestButtonWidget EditGuildButton = null!;
    [UiRef] public Label CreationCostButtonLabel = null!;
    [UiRef] public ZoneTypeImage CreateButtonIcon = null!;

    public UiViewType ScShopViewType = null!;

    private GuildMainPanelViewData? _data;
    private Progress _progress;

    private enum Progress
    {
        Editing,
        Sent,
        Accepted,
    }

    private IGuildInfo Guild => InfoService.Server.GuildInfo;

    private ZoneGuildConfig Config => InfoService.GameDesign.GuildConfig;

    private GuildInfo Edited => MainPanel.Read() with
    {
        Banner = BannerPanel.BannerId.ToString(), IsRestricted = _data?.GuildInfo.IsRestricted == true,
    };

    public override void SetInitialData(IUiData? data)
    {
        // If the data are the same object as before, the player has returned from the shop, and the text that was typed must be kept.
        if (data != null && ReferenceEquals(data, _data))
            return;
        _data = data as GuildMainPanelViewData ?? new();
        if (_progress == Progress.Accepted)
            _progress = Progress.Editing;
        TitleText.Text = Loca.GetText(_data.EnterEditMode ? "ui.guild.editTitle" : "ui.guild.createTitle");
        CreateGuildButton.SceneObject.ActiveSelf = !_data.EnterEditMode;
        EditGuildButton.SceneObject.ActiveSelf = _data.EnterEditMode;
        CreationCostButtonLabel.Text = $"{Config.CreationCost.Value}";
        CreateButtonIcon.ZoneType = Config.CreationCost.ZoneType;
        MainPanel.Init(Config, InfoService.Player.LevelXp.Level, _data.GuildInfo);
        BannerPanel.Init(GuildBannerIdViewData.ParseOrDefault(_data.GuildInfo.Banner));
        HeaderGeneralToggle.IsOn = true;
        OnValidateInputs();
    }

    protected override void OnLoaded()
    {
        CancelButton.Clicked.Add(CloseView);
        HeaderBannerToggle.Changed.Add(isOn =>
        {
            MainPanel.SceneObject.ActiveSelf = !isOn;
            BannerPanel.SceneObject.ActiveSelf = isOn;
        });
        MainPanel.BannerButton.Clicked.Add(() => HeaderBannerToggle.IsOn = true);
        MainPanel.OnLoaded(OnValidateInputs);
        BannerPanel.OnLoaded(MainPanel.Banner.UpdateBanner);
        CreateGuildButton.Button.Refused.Add(AskForName);
        EditGuildButton.Button.Refused.Add(AskForName);
        CreateGuildButton.OnButtonClickedEvent += Create;
        EditGuildButton.OnButtonClickedEvent += () => Send(Guild.RequestChangeGuild, LocaKeys.Guild.updatedGuildMessage);
    }

    private void AskForName()
    {
        if (_progress != Progress.Editing)
            return;
        HeaderGeneralToggle.IsOn = true;
        MainPanel.NameField.Select();
    }

    private void OnValidateInputs()
    {
        if (_progress != Progress.Sent)
            Unlock(_progress == Progress.Editing && MainPanel.AreAllOptionsValid());
    }

    /// <summary>Enables the input again and stops the buttons' spinners.</summary>
    private void Unlock(bool isUsable)
    {
        foreach (var button in new[] { CreateGuildButton, EditGuildButton })
        {
            button.ActivateButton(true);
            button.ActivateButton(isUsable);
        }
    }

    private void Create()
    {
        var cost = Config.CreationCost;
        if (!InfoService.Player.Items.CanDeduct(cost.ZoneType, cost.Value, useHardCurrency: false).HasEnough)
        {
            OnValidateInputs();
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(ScShopViewType));
        }
        else if (cost.ZoneType == Key.HardCurrency && SettingsService.IsPremiumConfirmationEnabled())
        {
            var button = CreateGuildButton.Button.Rectangle;
            MainHudService.OpenConfirmationPopUp(new ConfirmUiData
            {
                ButtonPosition = button.ToWorldPoint(new Vector3(button.Rect.Center, 0)),
                ButtonSize = button.Size,
                Price = cost,
                ConfirmAction = Found,
                CancelAction = OnValidateInputs,
            });
        }
        else
        {
            Found();
        }
    }

    private void Found() => Send(Guild.RequestCreateGuild, LocaKeys.Guild.createdGuildMessage);

    private void Send(Action<GuildInfo, Action?, Action<PallmereErrorCode>?> request, string successText)
    {
        _progress = Progress.Sent;
        request(
            Edited,
            () => End(Progress.Accepted, successText, () => MessageHub.Publish(GuildScreens.Overview())),
            error => End(Progress.Editing, then: null, text: error switch
            {
                PallmereErrorCode.GUILD_NAME_INVALID => LocaKeys.Guild.nameInvalid,
                PallmereErrorCode.GUILD_NAME_TAKEN => LocaKeys.Guild.nameTaken,
                PallmereErrorCode.GUILD_DESCRIPTION_INVALID => LocaKeys.Guild.descriptionInvalid,
                _ => GuildScreens.NothingChanged,
            }));
    }

    private void End(Progress progress, string text, Action? then)
    {
        if (!this.IsAlive())
            return;
        _progress = progress;
        OnValidateInputs();
        SystemPopupService.Tell(text, then);
    }
}
