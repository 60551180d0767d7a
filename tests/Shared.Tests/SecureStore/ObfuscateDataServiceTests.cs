using Com.Tarvosk.Core.Frontend.ObfuscateData;
using Pallmere.Shared.NativeClasses;

namespace Pallmere.Shared.Tests.SecureStore;

public sealed class ObfuscateDataServiceTests : IDisposable
{
    private readonly TestFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Secrets_survive_a_restart_and_lie_encrypted_under_keys_of_their_owner()
    {
        new DesktopSecurePreferences().Call("save", ["token", "open sesame"]);
        TestFolder.Restart();
        Assert.Equal("open sesame", new DesktopSecurePreferences().Call<string>("load", "token"));

        var files = Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories);
        Assert.DoesNotContain(files, file => File.ReadAllText(file).Contains("sesame"));
        // Unix file modes do not exist on Windows; elsewhere only the owner may read or write the
        // key files.
        if (!OperatingSystem.IsWindows())
        {
            var keys = files.Where(file => file.EndsWith(".xml")).ToList();
            Assert.NotEmpty(keys);
            foreach (var key in keys)
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(key));
        }
    }

    [Fact]
    public void A_secret_stays_until_it_is_deleted()
    {
        DesktopClasses.Register();
        var store = new ObfuscateDataService();
        Assert.True(store.Save("token", "open sesame"));
        // Saving null is refused and leaves the old value, which a second service instance then
        // reads.
        Assert.False(store.Save("token", null));
        Assert.True(new ObfuscateDataService().TryLoad("token", out var token));
        Assert.Equal("open sesame", token);

        Assert.True(store.Delete("token"));
        // Deleting reports whether there was something to delete, so the second call returns
        // false.
        Assert.False(store.Delete("token"));
        Assert.False(store.TryLoad("token", out _));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_secret_without_its_keys_is_kept_until_they_return(bool isReplaced)
    {
        var keys = Path.Combine(DataFolder.Path, "keys");
        var elsewhere = Path.Combine(DataFolder.Path, "elsewhere");
        new DesktopSecurePreferences().Call("save", ["token", "open sesame"]);
        Directory.Move(keys, elsewhere);
        TestFolder.Restart();
        DesktopClasses.Register();
        var store = new ObfuscateDataService();
        // A value that cannot be decrypted counts as unreadable, while a name that was never saved
        // does not.
        Assert.Equal((false, true, false), (store.TryLoad("token", out _), store.IsUnreadable("token"), store.IsUnreadable("other")));

        // Saving over an unreadable secret puts the old encrypted text aside under
        // "SetAside.1.token". Copying it back to "Secure.token" shows that it was kept intact and
        // opens again with the old keys.
        if (isReplaced)
        {
            store.Save("token", "another");
            Assert.Equal((true, false), (store.TryLoad("token", out var next), store.IsUnreadable("token")));
            Assert.Equal("another", next);
            Preferences.SetString("Secure.token", Preferences.GetString("SetAside.1.token"));
            Preferences.Save();
        }

        // Delete throws if the folder is missing, so in both cases new keys must have been made by
        // now. They have to go before the old folder can move back.
        Directory.Delete(keys, recursive: true);
        Directory.Move(elsewhere, keys);
        TestFolder.Restart();
        Assert.Equal("open sesame", new DesktopSecurePreferences().Call<string>("load", "token"));
    }
}
