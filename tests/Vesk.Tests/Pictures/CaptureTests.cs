/*
 * Checks how portraits are drawn, cached, uploaded and fetched again. CaptureManager draws them
 * and keeps them by user key, and Begin has to start it before a test asks for a picture. The
 * fetching tests need no manager: they give ThumbnailFile an address, either of a small local
 * server or of a file on disk, and expect null instead of an exception.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Kiln;
using Vesk.Contract;
using Vesk.Social;
using Vesk.Tests.Api;

namespace Vesk.Tests.Pictures;

public sealed class CaptureTests : ConnectedTest
{
    [Fact]
    public void Others_see_the_picture_that_a_user_has_uploaded()
    {
        Connect();
        var captures = Begin();
        var user = Await(Manager.GetUserDetail())!;
        // With no thumbnail there is no uploaded picture to load, so what is cached next must have
        // been drawn.
        user.Thumbnail = null;
        Await(Task.WhenAll(captures.GetUserThumbnailImage(user), captures.Capture256x512WithUserDetail(user)));
        Assert.Equal((256, 512), (captures.GetCash256x256(user.Key)!.Width, captures.GetCash256x512($"{user.Key}")!.Height));

        Await(captures.SetUserThumbnailImage(user));
        user = Await(Manager.GetUserDetail())!;
        Assert.NotNull(user.Thumbnail?.ImageUrl256x256);
        // The pixels are copied before the cache is emptied. What is found there afterwards was
        // loaded anew and has to match them exactly.
        var painted = captures.GetCash256x256(user.Key)!.ToPixels(256, 256);
        captures.ClearCash();
        Await(captures.GetUserThumbnailImage(user));
        Assert.Equal(painted, captures.GetCash256x256(user.Key)?.ToPixels(256, 256));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Of_two_looks_the_newer_stays()
    {
        var captures = Begin();
        // Whoever asks last is drawn first.
        string[] people = ["somebody else", "he", "he"];
        // The third request is drawn before the second, so the older look (HairColor 1) is
        // finished after the newer one (HairColor 2). A cache that kept whatever came last would
        // hold the wrong picture.
        var pictures = Await(Task.WhenAll(people.Select((key, i) => captures.Capture256x512(key, new() { HairColor = i }, POSITION_ID.ST))))!;
        Assert.Same(pictures[^1], captures.GetCash256x512("he"));
    }

    [Fact]
    public void Two_panels_that_ask_at_once_for_a_player_both_get_his_portrait()
    {
        Begin();
        var player = new DuelPlayerData { UserKey = Ulid.NewUlid(), AvatarValue = new() { HairColor = 1 }, EnergyParameter = default!, SpecialParameter = default! };
        // Both calls start before either is awaited. They must end with the same object, not with
        // two equal drawings.
        var portraits = Await(Task.WhenAll(LoadAssetUtility.LoadDuelPlayerImageFront(player), LoadAssetUtility.LoadDuelPlayerImageFront(player)))!;
        Assert.NotNull(portraits[0]);
        Assert.Same(portraits[0], portraits[1]);
    }

    [Theory]
    [InlineData("no picture")]
    [InlineData("endless")]
    [InlineData("huge")]
    [InlineData("gone")]
    public void What_is_no_portrait_is_left_where_it_lies(string kind)
    {
        // "huge" is the mere start of a PNG, a header without pixels. "gone" falls to the last
        // arm, where null makes the server answer 404.
        using var place = new Shelf(kind switch
        {
            "no picture" => Encoding.UTF8.GetBytes("<html>This is a page of twenty-four bytes and more.</html>"),
            "endless" => new byte[3_000_000],
            "huge" => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10, 0, 0, 0, 13, .. "IHDR"u8, 0, 0, 0xFF, 0xFF, 0, 0, 0xFF, 0xFF, 8, 6, 0, 0, 0],
            _ => null
        });
        Assert.Null(Await(ThumbnailFile.Fetch(place.Address)));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Files_of_this_computer_are_no_portraits()
    {
        var path = Path.GetTempFileName();
        // The content is a proper picture, so the refusal can come only from the kind of address.
        File.WriteAllBytes(path, QRCodeHelper.CreateQRCode("A code", 256, 256).ToPng());
        Assert.Null(Await(ThumbnailFile.Fetch(new Uri(path).AbsoluteUri)));
        File.Delete(path);
    }

    /// <summary>
    /// Adds the manager to the first open scene and steps until it is ready, since Instance alone
    /// doesn't mean that it is initialized.
    /// </summary>
    CaptureManager Begin()
    {
        Scenes.Open[0].AddManager<CaptureManager>();
        StepUntil(() => CaptureManager.Instance is { IsInitialized: true });
        return CaptureManager.Instance!;
    }

    /// <summary>Answers each request with the same bytes, or that there are none.</summary>
    sealed class Shelf : IDisposable
    {
        readonly TcpListener listener = new(IPAddress.Loopback, 0);

        public Shelf(byte[]? content)
        {
            // Port 0 lets the system choose a free one, so the address can be put together only
            // after the start.
            listener.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/picture.png";
            _ = Serve(content);
        }

        public string Address { get; }

        public void Dispose() => listener.Dispose();

        /// <summary>
        /// Serves a single connection and then closes it. A Shelf therefore lasts for one fetch.
        /// </summary>
        async Task Serve(byte[]? content)
        {
            using var client = await listener.AcceptTcpClientAsync();
            await using var stream = client.GetStream();
            await stream.ReadAtLeastAsync(new byte[4096], 16);
            // The 200 answer names no length, so the client learns the size only by reading until
            // the connection closes.
            await stream.WriteAsync(Encoding.ASCII.GetBytes(content == null ? "HTTP/1.1 404 Gone\r\nContent-Length: 0\r\n\r\n" : "HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n"));
            if (content != null) await stream.WriteAsync(content);
        }
    }
}
