namespace Velundra.Tests;

/// <summary>Some tests need a second program to kill or to quarrel with: it is this one, started by them. <c>./dev play</c>, <c>./dev hands</c> and <c>./dev lines</c> are it, too.</summary>
internal static class Program
{
    private static int Main(string[] args)
    {
        if (args is ["play", .. var games])
        {
            return PlayTable.Show(games);
        }
        if (args is ["hands", .. var wanted])
        {
            return HandsTable.Show(wanted);
        }
        if (args is ["lines", var folder, .. var words])
        {
            return HeardLines.Show(folder, words);
        }
        if (args is ["write", var place])
        {
            Engine.Files.StoreTests.WriteUntilKilled(place);
        }
        if (args is ["notice"])
        {
            // Late enough for both to be planned by then, however busy the machine is.
            var due = DateTime.Now.AddSeconds(4);
            Notices.Plan([new Notice(due, "زومی دلش تنگ شده", "چند روز است سارا جان را ندیده. یک سلام کوتاه؟", "open_notif_4|Retention")]);
            Notices.Add(new Notice(due, "یادآوری شما", "خواسته بودید خبرتان کنیم: زومی منتظر است.", ""));
            Notices.Finish();
            if (due - DateTime.Now is { Ticks: > 0 } left)
            {
                Thread.Sleep(left);
            }
        }
        if (args is ["fill", var full])
        {
            Engine.Files.StoreTests.Fill(full);
        }
        if (args is ["report", var store])
        {
            Services.ReportTests.ReportUntilKilled(store);
        }
        return 0;
    }
}
