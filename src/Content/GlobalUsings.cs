global using Pallmere.Content.Art;
global using Pallmere.Content.Stages;
global using Pallmere.Content.Startup;
global using Pallmere.Content.Ui;
global using Pallmere.Content.World;
global using Pallmere.Shared.Ui.Styles;
